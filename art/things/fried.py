"""What goes into hot oil and comes out golden. The game browns it: here it is raw."""
from food import *
from things.bread import toasted_corn


def spring_roll(s):
    """Lies along x; one can see where the wrapper ends."""
    piece = sweep(
        [(-0.074, 0, 0), (-0.066, 0, 0), (-0.03, 0, 0), (0, 0, 0), (0.03, 0, 0), (0.066, 0, 0), (0.074, 0, 0)],
        [0.014, 0.026, 0.031, 0.032, 0.031, 0.026, 0.014],
        "#FBE3B0",
        14,
        smooth=17,
        finish="gloss",
    )
    x, y, z = piece.points.T
    seam = np.sin(x * 30 + np.arctan2(y, z) * 1.0)
    piece.points *= (1 + 0.05 * smooth_step(seam * 3))[:, None] ** np.array([0, 1, 1])
    piece.colours = mix("#F4CF8C", "#FFF0CC", smooth_step(seam * 2 + 0.6))
    s.add("spring_roll", [piece.moved((0, 0, 0.032))], loose=True)


def corn_chip(s):
    """A sixth of the flat bread, as the board cuts it: its tip points to the child."""
    far, turns = np.array([0.006, 0.04, 0.075, 0.11, 0.14, 0.16, 0.168]), np.radians(np.linspace(61, 119, 7))
    high = (0.029, 0.031, 0.031, 0.031, 0.03, 0.026, 0.018)
    top = np.array([(r * math.cos(a), r * math.sin(a), z) for r, z in zip(far, high) for a in turns])
    n, rows = len(turns), len(far)
    below, layer = top * [1, 1, 0], len(top)
    faces = [
        [k * n + i, k * n + n + i, k * n + n + i + 1, k * n + i + 1] for k in range(rows - 1) for i in range(n - 1)
    ]
    faces += [[layer + p for p in face[::-1]] for face in faces]
    rim = [k * n for k in range(rows)] + [(rows - 1) * n + i for i in range(1, n)]
    rim += [k * n + n - 1 for k in range(rows - 2, -1, -1)] + [i for i in range(n - 2, 0, -1)]
    faces += [[b, a, layer + a, layer + b] for a, b in zip(rim, rim[1:] + rim[:1])]
    chip = Piece(np.vstack([top, below]), faces, toasted_corn(np.vstack([top, below])), "soft")
    s.add("corn_chip", [chip.moved((0, -0.04, 0), size=0.5)], loose=True)


FILES = {"spring_roll": spring_roll, "corn_chip": corn_chip}
