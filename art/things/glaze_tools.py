"""A brush and little bowls with what is brushed on."""
from food import *


def glaze_tools(s):
    """The brush leans to the right and stands on its bristles."""
    bristles = lathe(
        [(0, 0), (0.016, 0.002), (0.024, 0.02), (0.025, 0.05), (0.02, 0.062), (0, 0.062)],
        ["#FFF1DA"] * 2 + ["#F3D9A8"] * 4,
        18,
        "soft",
    )
    x, y, z = bristles.points.T
    bristles.points[:, 1] = y * 0.6
    grip = [
        sweep([(0, 0, 0.055), (0, 0, 0.085)], [0.024, 0.02], STEEL_LIGHT, 12, finish="metal", flat=1.0),
        sweep([(0, 0, 0.08), (0, 0, 0.15), (0, 0, 0.25)], [0.014, 0.018, 0.015], CORAL, 10, smooth=9),
    ]
    s.add("glaze_brush", moved([bristles, *grip], turn=(-18, 34, 0)), loose=True)
    for name, colour, rim in (("honey", "#FFB52E", TEAL), ("soy", "#6E341E", SUN)):
        shell = lathe(
            [
                (0, 0),
                (0.045, 0),
                (0.05, 0.008),
                (0.08, 0.036),
                (0.088, 0.062),
                (0.082, 0.068),
                (0.075, 0.056),
                (0.06, 0.034),
                (0, 0.03),
            ],
            [rim] * 5 + ["#FFFDF6"] * 4,
            32,
            "gloss",
        )
        sauce = lathe([(0.073, 0.05), (0.05, 0.053), (0, 0.053)], [colour] * 3, 30, "gloss")
        s.add("glaze_bowl_" + name, [shell, sauce], loose=True)


FILES = {"glaze_tools": glaze_tools}
