"""Empty dishes that carry food to a pan."""
from food import *

COLOURS = {"teal": TEAL, "sun": SUN, "coral": CORAL, "leaf": LEAF, "sky": "#5FB8E8"}


def plates(s):
    """Food lies on them 0.02 above their pivot."""
    for name, colour in COLOURS.items():
        s.add(
            "plate_" + name,
            [
                lathe(
                    [
                        (0, 0),
                        (0.085, 0),
                        (0.092, 0.01),
                        (0.145, 0.05),
                        (0.166, 0.057),
                        (0.17, 0.064),
                        (0.164, 0.069),
                        (0.142, 0.062),
                        (0.138, 0.058),
                        (0.09, 0.02),
                        (0, 0.016),
                    ],
                    [colour] * 8 + ["#FFFDF6"] + ["#FFF3E0"] * 2,
                    30,
                    "gloss",
                )
            ],
            loose=True,
        )


FILES = {"plates": plates}
