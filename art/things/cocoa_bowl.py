"""The bowl of cocoa dough that fills the piping bag."""
from food import *

DOUGH, LIGHT = "#9A6137", "#B27A4E"


def cocoa_bowl(s):
    """Coloured like the bowl in which it was stirred. It tips to the child's right; then its dough sinks and a thick stream runs from the lip."""
    shell = lathe(
        [(0, 0), (0.07, 0), (0.078, 0.01), (0.13, 0.05), (0.152, 0.11), (0.158, 0.118), (0.15, 0.122), (0.142, 0.108)]
        + [(0.105, 0.045), (0, 0.018)],
        [CORAL] * 5 + ["#FFF1DA"] * 2 + ["#2F86A6"] * 3,
        40,
        "gloss",
    )
    s.add("cocoa_bowl", [shell], loose=True)
    dough = lathe([(0.134, 0), (0.11, 0.006), (0.07, 0.004), (0.035, 0.012), (0, 0.018)], DOUGH, 36, "gloss")
    angle = np.arctan2(dough.points[:, 1], dough.points[:, 0])
    away = np.hypot(dough.points[:, 0], dough.points[:, 1])
    dough.colours = mix(DOUGH, LIGHT, smooth_step(0.5 + np.sin(3 * angle + away * 62)))
    s.add("cocoa_bowl_dough", [dough], (0, 0, 0.092), under="cocoa_bowl", loose=True)
    s.mark("cocoa_bowl_lip", (0.156, 0, 0.12), under="cocoa_bowl")
    s.add("cocoa_stream", [stream([LIGHT, DOUGH], 0.3, 0.026)], (0.3, 0, 0.3), loose=True)


FILES = {"cocoa_bowl": cocoa_bowl}
