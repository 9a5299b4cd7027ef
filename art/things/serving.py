"""What brings food to a bowl: a long plate, a saucepan."""
from food import *

SKY = "#4FA9D8"


def long_plate(s):
    """Stands upright beside a bowl, so that it fits into narrow windows. Food lies 0.012 above its pivot."""
    outline = lambda f, h, more=0.0: [(x * f, y * f, h) for x, y in round_rect(0.25 + more, 0.42 + more, 0.1, 7)]
    rings = [
        outline(0.84, 0),
        outline(0.9, 0.004),
        outline(1.0, 0.024),
        outline(1.005, 0.031),
        outline(0.98, 0.034),
        outline(0.95, 0.029),
        outline(0.87, 0.014),
        outline(0.82, 0.012),
    ]
    colours = [SKY, SKY, SKY, "#FFFDF6", "#FFFDF6", "#FFFDF6", SKY, SKY]
    s.add("long_plate", [loft(rings, colours, "gloss")], loose=True)


def saucepan(s):
    """Tips to the left over its lip. What is in it, and the stream, are white, to be tinted."""
    shell = lathe(
        [
            (0, 0),
            (0.1, 0),
            (0.112, 0.01),
            (0.118, 0.075),
            (0.125, 0.082),
            (0.12, 0.088),
            (0.112, 0.078),
            (0.106, 0.016),
            (0, 0.01),
        ],
        ["#46536B"] * 4 + ["#8798B5"] * 2 + ["#5B6A85"] * 3,
        40,
        "metal",
    )
    x, y, z = shell.points.T
    lip = smooth_step((z - 0.06) / 0.02) * np.exp(-(((np.arctan2(y, -x)) / 0.3) ** 2))
    shell.points[:, 0] -= 0.016 * lip
    grip = [
        sweep([(0.112, 0, 0.066), (0.15, 0, 0.074)], [0.014, 0.014], "#46536B", 8, finish="metal"),
        sweep([(0.15, 0, 0.074), (0.2, 0, 0.082), (0.27, 0, 0.092)], [0.018, 0.022, 0.02], CORAL, 10, smooth=8),
    ]
    s.add("saucepan", [shell, *grip], loose=True)
    surface = lathe([(0.112, 0), (0.08, 0.003), (0, 0.003)], "#FFFFFF", 32, "gloss")
    s.add("saucepan_liquid", [surface], (0, 0, 0.058), under="saucepan", loose=True)
    s.mark("saucepan_lip", (-0.132, 0, 0.086), under="saucepan")
    s.add("saucepan_stream", [stream(["#FFFFFF", "#FFFFFF"], 0.3, 0.018)], (-0.3, 0, 0.3), loose=True)


def roll_tray(s):
    """Takes five spring rolls, three side by side; they lie along x, 0.01 above its pivot."""
    board = cookie(round_rect(0.17, 0.235, 0.03, 5), 0.012, 0.004, SKY, "gloss", 2)
    edge = np.array(round_rect(0.17, 0.235, 0.035, 6))
    rim = sweep([(x, y, 0.014) for x, y in [*edge, edge[0]]], 0.008, "#FFFDF6", 8, finish="gloss")
    s.add("roll_tray", [board, rim], loose=True)


FILES = {"long_plate": long_plate, "saucepan": saucepan, "roll_tray": roll_tray}
