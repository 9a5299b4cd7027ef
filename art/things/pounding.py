"""A steak before it is pounded, and the hammer."""
from food import *
from things.steak import raw_steak, wear


def thick_steak(s):
    """The same one, before it is pounded. Each of three shape keys flattens a part of it: left, right, middle."""
    piece = raw_steak()
    x, y, z = piece.points.T
    raw = piece.points
    flat = raw + (0, 0, 0.026)
    thick = np.column_stack([x * 0.66, y * 0.72, (z + 0.026) * 1.85])
    left, right = 1 - smooth_step((x + 0.09) / 0.11), smooth_step(x / 0.11)
    piece.points = thick
    for i, share in enumerate((left, right, 1 - left - right)):
        piece.keys[f"flat_{i + 1}"] = thick + (flat - thick) * share[:, None]
    s.add("thick_steak", [piece], loose=True)
    wear(s.things["thick_steak"], raw)


def meat_hammer(s):
    """Its face looks down at its pivot, its handle to the right and towards the child."""
    head = [
        block((0.1, 0.1, 0.11), 0.016, "#8798B5", (0, 0, 0.012), finish="metal", steps=2),
        *[block((0.11, 0.11, 0.022), 0.009, "#5B6A85", (0, 0, h), finish="metal", steps=1) for h in (0, 0.112)],
    ]
    handle = sweep([(0.04, 0, 0.066), (0.14, -0.01, 0.088), (0.34, -0.03, 0.135)], [0.017, 0.019, 0.026], CORAL, 12)
    s.add("meat_hammer", head + [handle], loose=True)


FILES = {"thick_steak": thick_steak, "meat_hammer": meat_hammer}
