"""Spring onions, tied for the pot."""
from food import *


def scallions(s):
    """Three stalks side by side, folded once and held by a leaf. Lies along x."""
    stalks = []
    for i, y in enumerate((-0.026, 0.0, 0.026)):
        lift = 0.012 * (1 - abs(i - 1))
        line = [(-0.1, y, 0.02 + lift), (-0.05, y * 0.8, 0.022 + lift), (0, y * 0.7, 0.024 + lift)]
        line += [(0.06, y, 0.022 + lift), (0.115, y * 1.7, 0.02)]
        stalk = sweep(line, [0.017, 0.0155, 0.015, 0.016, 0.011], LEAF, 9, smooth=15, finish="gloss")
        x = stalk.points[:, 0]
        stalk.colours = mix("#FBFFF0", "#5FB840", smooth_step((x + 0.07) / 0.12))
        stalks.append(stalk)
    turns = np.linspace(0, 2 * math.pi, 15)
    band = sweep([(0.0, 0.034 * math.cos(a), 0.028 + 0.022 * math.sin(a)) for a in turns], 0.009, "#8FD36A", 6)
    s.add("scallions", [*stalks, band], loose=True)


FILES = {"scallions": scallions}
