from food import *


def baking_paper():
    """Lies on the tray, so that nothing sticks."""
    return [
        cookie(round_rect(0.6, 0.38, 0.04, 5), 0.007, 0.003, "#EBCB9C", "matte", 2),
        cookie(round_rect(0.56, 0.34, 0.03, 5), 0.002, 0.001, "#F8DFB6", "matte", 1).moved((0, 0, 0.006)),
    ]


FILES = {"baking_paper": Whole(baking_paper)}
