"""Jug, little bowls, milk, butter and a spoon."""
from food import *


def jug(s):
    """Its liquid and its stream are white, to be tinted."""
    glass = lathe(
        [
            (0, 0),
            (0.07, 0),
            (0.085, 0.014),
            (0.09, 0.09),
            (0.078, 0.16),
            (0.088, 0.2),
            (0.081, 0.2),
            (0.07, 0.16),
            (0.08, 0.09),
            (0.076, 0.022),
            (0, 0.014),
        ],
        ["#8FD8F2"] * 4 + ["#C9F1F5"] * 3 + ["#E8FAFC"] * 4,
        28,
        "gloss",
        smooth=22,
    )
    x, y, z = glass.points.T
    lip = smooth_step((z - 0.15) / 0.05) * np.exp(-((np.arctan2(y, x) / 0.35) ** 2))
    glass.points[:, 0] += 0.035 * lip
    handle = sweep(
        [(-0.082, 0, 0.165), (-0.14, 0, 0.165), (-0.148, 0, 0.09), (-0.088, 0, 0.055)], 0.0135, CORAL, 10, smooth=12
    )
    band = lathe([(0.0905, 0.05), (0.0935, 0.054), (0.0935, 0.078), (0.0915, 0.082)], CORAL, 28, "matte")
    band.faces = [f for f in band.faces if len(f) < 5]
    s.add("jug", moved([glass, handle, band], turn=(0, 0, 180)), loose=True)
    surface = lathe([(0.071, 0), (0.068, 0.004), (0, 0.005)], "#FFFFFF", 24, "gloss")
    surface.faces = [f for f in surface.faces if len(f) < 5]
    s.add("jug_liquid", [surface], (0, 0, 0.158), under="jug", loose=True)
    s.add("jug_stream", [stream(["#FFFFFF", "#FFFFFF"], 0.3, 0.015)], (0.3, 0, 0.3), loose=True)


def little_bowls(s):
    """For what is added by the handful; pale food lies on their coloured inside."""
    for name, colour in (("teal", TEAL), ("coral", CORAL), ("leaf", LEAF), ("sky", "#5FB8E8")):
        pieces = bowl(colour)
        inside = np.all(np.isclose(pieces[0].colours, rgb(CREAM)), axis=1)
        pieces[0].colours[inside] = mix(colour, "#5A3425", 0.25)
        s.add("little_bowl_" + name, pieces, loose=True)


def milk_carton(s):
    roof = block((0.13, 0.13, 0.06), 0.008, "#5FB8E8", (0, 0, 0.185), steps=2)
    roof.points[:, 1] *= 1 - 0.85 * np.clip((roof.points[:, 2] - 0.19) / 0.055, 0, 1)
    body = [
        block((0.13, 0.13, 0.2), 0.012, "#FFFDF6", steps=2),
        block((0.132, 0.132, 0.07), 0.012, "#5FB8E8", (0, 0, 0.0), steps=2),
        roof,
        block((0.128, 0.018, 0.05), 0.006, "#FFFDF6", (0, 0, 0.232), steps=1),
        pebble((0, -0.066, 0.125), (0.03, 0.006, 0.03), "#FFFFFF", 1),
        pebble((0, -0.07, 0.118), (0.018, 0.005, 0.022), "#8FD8F2", 1),
    ]
    s.add("milk_carton", body, loose=True)
    s.add("milk_carton_stream", [stream(["#FFFFFF", "#FFF9EC"], 0.3, 0.014)], (0.3, 0, 0.3), loose=True)


def butter(s):
    s.add(
        "butter",
        [block((0.1, 0.07, 0.05), 0.012, "#FFD65A", (0, 0, -0.025), steps=2, finish="gloss", top="#FFE88A")],
        loose=True,
    )


def spoon(s):
    """Stirs; it is held by its upper end."""
    s.add(
        "spoon",
        [
            sweep([(0, 0, 0.01), (0.1, 0, 0.13), (0.24, 0, 0.31)], [0.011, 0.012, 0.016], "#D99A5A", 8, smooth=8),
            pebble((-0.012, 0, 0), (0.045, 0.034, 0.016), "#E2A566", 2, (0, -35, 0)),
        ],
        loose=True,
    )


FILES = {
    "jug": jug,
    "milk_carton": milk_carton,
    "little_bowls": little_bowls,
    "butter": butter,
    "spoon": spoon,
}
