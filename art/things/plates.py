"""Empty dishes that carry food to a pan."""
from food import *

COLOURS = {"teal": TEAL, "sun": SUN, "coral": CORAL, "leaf": LEAF, "sky": "#5FB8E8"}


def plates(s):
    for name, colour in COLOURS.items():
        s.add(
            "plate_" + name,
            [serving_dish(colour, around=64)],
            loose=True,
        )


FILES = {"plates": plates}
