from food import *


def whisk_(s):
    s.add("whisk", whisk(), loose=True)


def egg_cup_(s):
    s.add("egg_cup", egg_cup(), loose=True)


def spatula(s):
    s.add(
        "spatula",
        [
            sweep([(0, 0, 0), (0.16, 0, 0.16), (0.36, 0, 0.37)], [0.016, 0.016, 0.02], "#D99A5A", 8),
            cookie(round_rect(0.16, 0.13, 0.045, 8), 0.016, 0.007, "#E2A566", steps=2).moved(
                (-0.055, 0, -0.045), (0, -38, 0)
            ),
        ],
        loose=True,
    )


FILES = {
    "wok": Whole(wok),
    "board": Whole(board),
    "knife": Whole(knife),
    "whisk": whisk_,
    "egg_cup": egg_cup_,
    "spatula": spatula,
}
