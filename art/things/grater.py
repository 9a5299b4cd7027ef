from food import *


def grater(s):
    """A paddle that leans: its face looks along z, its handle is up. The food slides over it."""
    outline = round_rect(0.15, 0.25, 0.03, 4)
    face = cookie(outline, 0.008, 0.003, "#9DB2CC", "metal", steps=2)
    teeth = []
    for row in range(8):
        for column in range(5):
            at = ((column - 2 + 0.5 * (row % 2) - 0.25) * 0.026, (row - 3.5) * 0.027, 0.0085)
            teeth.append(pebble(at, (0.0075, 0.0052, 0.0042), "#E9F1F9" if row % 2 else "#DCE7F2", 0, finish="metal"))
            teeth.append(spot((at[0], at[1] - 0.0072, 0.0088), 0.0052, "#46536B", 6))
    rim = [sweep([(0.075 * x, -0.11, 0.004), (0.075 * x, 0.11, 0.004)], 0.0085, CORAL, 8) for x in (1, -1)] + [
        sweep([(-0.06, -0.126, 0.004), (0.06, -0.126, 0.004)], 0.0085, CORAL, 8)
    ]
    grip = sweep([(0, 0.12, 0.004), (0, 0.16, 0.006), (0, 0.25, 0.01)], [0.016, 0.021, 0.0185], CORAL, 10, smooth=6)
    s.add("grater", [face, *teeth, *rim, grip], loose=True)


FILES = {"grater": grater}
