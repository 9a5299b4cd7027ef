from food import *


def rice(s):
    """The rice ball that is rubbed about the pan: plain, with egg, loose with everything. Show one at a time."""
    s.add(
        "rice_ball",
        lump((0.104, 0.104, 0.085), 116, ["#FFFDF4", "#FFF8E6", "#FFFBEE"], "#E6C690"),
        (0, 0, 0.112),
        loose=True,
    )
    s.add("rice_egg", lump((0.125, 0.125, 0.072), 136, GOLDEN, "#E8B14A", [egg_bit], 5, 0.04), (0, 0, 0.1), loose=True)
    s.add(
        "rice_loose",
        lump(
            (0.16, 0.16, 0.052),
            226,
            GOLDEN,
            "#E8B14A",
            [egg_bit, lambda: carrot_dice(0.034), lambda: onion_ring(0.022), egg_bit, lambda: sausage_slice(0.025)],
            6,
            0.06,
            lowest=-0.9,
        ),
        (0, 0, 0.082),
        loose=True,
    )
    served(s, "rice", CORAL)


FILES = {"rice": rice}
