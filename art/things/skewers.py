"""Barbecue: sticks, the food as it sits on them, trays; brush and sauce. A stick lies along y, its tip at the far end."""
from food import *
from things.meat_to_cut import FAT, MEAT, SKIN, layered
from things.pepper_halves import GREENS, shell
from things.squid import ring

LONG = 0.094  # of a piece along its stick
SLIM = 0.85  # across it: skewers that lie side by side don't touch


def stick_(s):
    wood = ["#E9C48E", "#F3D6A4", "#E9C48E", "#DDB074"]
    s.add(
        "stick",
        [sweep([(0, 0.305, 0), (0, 0.27, 0), (0, 0, 0), (0, -0.2, 0)], [0.0015, 0.0065, 0.0065, 0.0075], wood[0], 7)],
    )


def pork():
    """A cube of belly with its layers."""
    cube = layered(
        (LONG, 0.1, 0.088), 0.013, [(0.2, MEAT), (0.38, FAT), (0.66, MEAT), (0.88, FAT), (1, SKIN)], 0.002, 20
    )
    return [cube.moved((0, 0, -0.044), (0, 0, 4)).moved(turn=(0, 90, 0))]


def pepper():
    """A quarter, as the board cuts it: dark and glossy outside, pale inside. It lies over its stick."""
    quarter = shell(1, GREENS, 7, 0.016, turns=(0, 90)).moved(turn=(0, 0, -45))
    x, y, z = quarter.points.T
    quarter.points = np.column_stack([0.78 * y, 0.53 * (z - 0.096), 0.78 * (x - 0.066)])
    return [quarter]


def squid():
    """A ring that lies flat: the stick goes through both its sides."""
    return [piece.moved((0, 0, -0.062)).moved(turn=(0, 90, 0), size=0.8) for piece in ring(1)]


def mushroom():
    """Its cap points to the tip of the stick."""
    cap = [(0, 0.047), (0.026, 0.044), (0.045, 0.03), (0.053, 0.008), (0.05, -0.008), (0.038, -0.012), (0.017, -0.008)]
    foot = [(0.018, -0.03), (0.022, -0.044), (0.015, -0.049), (0, -0.049)]
    tones = ["#B97F4C", "#BF8652", "#CB9560", "#D9A873", "#E9C79A", "#F6E3C6", "#FFF1DA"] + ["#FFF6E6"] * 4
    return [lathe([*cap, *foot][::-1], tones[::-1], 20, "gloss").moved(turn=(-90, 0, 0))]


def corn():
    """A slice of a cob."""
    core = lathe(
        [(0, -0.04), (0.034, -0.04), (0.04, -0.036), (0.04, 0.036), (0.034, 0.04), (0, 0.04)], "#FFE9A0", 14, "gloss"
    )
    grains, around = [], 11
    for row, y in enumerate((-0.026, 0, 0.026)):
        for k in range(around):
            a = (k + 0.5 * (row % 2)) / around * math.tau
            grains.append(
                pebble(
                    (0.041 * math.cos(a), 0.041 * math.sin(a), y),
                    (0.0115, 0.0125, 0.0145),
                    ("#FFC92E", "#FFD34A", "#FFBE1F")[(k * 2 + row) % 3],
                    0,
                    (0, 0, math.degrees(a)),
                    "gloss",
                )
            )
    return [piece.moved(turn=(90, 0, 0)) for piece in [core, *grains]]


def tray_(wide, deep, high, colour, inside):
    """A flat box for what lies in rows; its pivot is the floor inside."""
    outline = lambda more, h: [(x, y, h) for x, y in round_rect(wide + more, deep + more, 0.035 + more / 2, 5)]
    rings = [
        outline(0.006, -high),
        outline(0.02, 0.012),
        outline(0.016, 0.018),
        outline(0.004, 0.018),
        outline(-0.004, 0.003),
        outline(-0.016, 0),
    ]
    return [loft(rings, [colour, colour, CREAM, CREAM, inside, inside])]


def skewers(s):
    stick_(s)
    for food in (pork, pepper, squid, mushroom, corn):
        pieces = food()
        for piece in pieces:
            piece.points = piece.points * [SLIM, 1, SLIM]
        s.add("on_stick_" + food.__name__, pieces, loose=True)
    s.add("food_tray", tray_(0.33, 0.4, 0.02, TEAL, "#157A75"), loose=True)
    tray = moved(tray_(0.264, 0.28, 0.07, STEEL, "#5B6A85"), (-0.018, -0.035, 0.031))  # around the finished sticks
    s.add("stick_tray", tray, loose=True)


def grill_tools(s):
    """The brush stands on the tips of its hair."""
    hair = lathe(
        [(0, 0), (0.012, 0.002), (0.03, 0.012), (0.034, 0.04), (0.026, 0.085), (0, 0.087)],
        ["#8A3A1A", "#A34A20", "#B9602A", "#C98A4A", "#E9C48E", "#E9C48E"],
        16,
        "soft",
    )
    hair.points[:, 1] *= 0.55
    s.add(
        "sauce_brush",
        [
            hair,
            lathe([(0, 0.078), (0.029, 0.08), (0.029, 0.108), (0.02, 0.118), (0, 0.118)], STEEL_LIGHT, 16, "metal"),
            sweep(
                [(0, 0, 0.11), (0, 0, 0.16), (0, 0, 0.25), (0, 0, 0.34), (0, 0, 0.37)],
                [0.016, 0.019, 0.014, 0.02, 0.012],
                CORAL,
                12,
                smooth=12,
            ),
        ],
        loose=True,
    )
    s.add(
        "shuazi",
        [pebble((0, 0, 0.004), (0.036, 0.024, 0.008), "#9A4520", 1, finish="gloss")],
        under="sauce_brush",
        loose=True,
    )
    s.add(
        "sauce_bowl",
        [
            lathe(
                [
                    (0, 0),
                    (0.05, 0),
                    (0.056, 0.006),
                    (0.088, 0.045),
                    (0.094, 0.052),
                    (0.09, 0.057),
                    (0.083, 0.05),
                    (0.06, 0.02),
                    (0, 0.016),
                ],
                [TEAL] * 4 + [CREAM] * 3 + ["#FFF3E0"] * 2,
                28,
                "gloss",
            ),
            lathe([(0.077, 0.04), (0.05, 0.042), (0, 0.042)], ["#8A3A1A", "#A34A20", "#B0562A"], 24, "gloss"),
        ],
        loose=True,
    )
    s.add("bottle_tray", moved(tray_(0.15, 0.36, 0.02, TEAL, "#157A75"), (-0.075, 0, -0.05)), loose=True)


FILES = {"skewers": skewers, "grill_tools": grill_tools}
