from kitchen import *


def dark_board(wide, deep):
    return [
        cookie(round_rect(wide, deep, 0.14, 6), 0.05, 0.018, "#8F5630", steps=3, top="#B9763F"),
        *[block((wide - 0.04, 0.012, 0.003), 0.0014, "#A3653A", (0, y, 0.0495), steps=1) for y in (-0.2, 0.0, 0.2)],
    ]


def otter_print(colour):
    """Pobbi's face in thick lines, tone on tone: the mat is never empty, and food still stands out."""
    arc = lambda x, y, wide, high, start, end, r=0.01: sweep(
        [
            (x + wide * math.cos(a), y + high * math.sin(a), 0)
            for a in np.radians(np.linspace(start, end, 3 + int(abs(end - start) / 12)))
        ],
        r,
        colour,
        4,
        flat=0.2,
    )
    spot = lambda x, y, wide, high: cookie(
        [(x + wide * math.cos(a), y + high * math.sin(a)) for a in np.linspace(0, 2 * math.pi, 21)[:-1]],
        0.002,
        0.0006,
        colour,
        "matte",
        1,
    )
    face = [arc(0, 0, 0.33, 0.27, -234, 54), arc(0, 0, 0.33, 0.27, 62, 118)]
    for side in (-1, 1):
        face += [
            arc(side * 0.25, 0.225, 0.065, 0.06, 90 - side * 130, 90 + side * 60),
            spot(side * 0.155, 0.05, 0.03, 0.04),
            arc(side * 0.045, -0.07, 0.045, 0.04, 180 if side > 0 else 0, 360 if side > 0 else -180),
            *[
                sweep([(side * 0.17, -0.05 - d, 0), (side * 0.27, -0.035 - 1.7 * d, 0)], 0.008, colour, 4, flat=0.25)
                for d in (0, 0.045)
            ],
        ]
    return face + [spot(0, -0.045, 0.045, 0.03)]


def baking(s):
    """The baker's table: a floury board for the tin, and behind it what the batter was made of."""
    s.mark("for_mould", under="station_dough")
    table = [
        cookie(round_rect(1.5, 0.7, 0.09, 5), 0.016, 0.007, "#B9763F", steps=2, top="#DB9F62"),
        *[block((1.47, 0.01, 0.002), 0.0009, "#C4854A", (0, y, 0.0155), steps=1) for y in (-0.12, 0.12)],
    ]
    dust = [
        cookie(disc(r, 24, 0.1 * r, 3, stretch=0.7), 0.002, 0.0008, "#F4CFA0", "matte", 1).moved((x, y, 0.0155))
        for x, y, r in (
            (-0.6, 0.28, 0.045),
            (-0.53, 0.3, 0.016),
            (0.67, -0.3, 0.04),
            (0.3, 0.3, 0.03),
            (0.69, 0.05, 0.02),
        )
    ]
    drops = [
        pebble((x, y, 0.016), (r, r * 0.9, r * 0.4), "#FFE28E", 1, finish="gloss")
        for x, y, r in ((0.68, 0.27, 0.016), (0.73, 0.23, 0.01), (0.2, 0.3, 0.012))
    ]
    s.add("baking_board", [*table, *dust, *drops], (0, -0.17, 0), under="for_mould", plain=True)

    s.add("mould_flour_decor", flour_bag(), (-0.63, 0.33, 0), size=0.6, under="for_mould")
    eggs = [
        pebble((0.055 * math.cos(a), 0.055 * math.sin(a), 0.1), (0.046, 0.046, 0.06), c, 2, (18, 0, math.degrees(a)))
        for a, c in zip((0.5, 2.6, 4.7), ("#F6D9B8", "#FFF1DD", "#EFC79E"))
    ]
    s.add("eggs_decor", bowl(TEAL) + eggs, (-0.38, 0.33, 0), size=0.85, under="for_mould")
    s.add("sprinkles_decor", jar("#FF8FA0", SUN), (0.66, 0.34, 0), size=0.8, under="for_mould")
    s.add("whisk_decor", moved(whisk(), turn=(0, 90, 0)), (0.02, 0.33, 0.05), (0, 0, 12), 1.4, under="for_mould")


def station(s):
    """One worktop for seven stages, each with things of its own: whatever hangs below `for_...` is there for these only."""
    here = counter_part(s, "dough", 2, ("#D9EFC0", "#E4F4D0", "#DEF2C8"), CORAL_PLANKS, columns=12)
    s.mark("dough_middle", (0, -0.1, 0.052), under=here)
    s.mark("dough_dish_left", (-0.66, -0.18, 0), under=here)
    s.mark("dough_dish_right", (0.66, -0.18, 0), under=here)
    s.mark("origin_dough", (-0.598 / KITCHEN, 2.327 / KITCHEN - 0.1, -0.415 / KITCHEN + 0.052), under=here)
    sticks = 0.136  # they lie so high, with half a piece of food between them and the board
    s.mark("origin_skewers", (-0.367 / KITCHEN, 2.555 / KITCHEN - 0.1, -0.461 / KITCHEN + sticks), under=here)
    s.mark("origin_bowl", (-0.4 / KITCHEN, 2.4 / KITCHEN - 0.1, -0.45 / KITCHEN + 0.014), under=here)

    # boards of dark wood: meat, sticks
    s.mark("for_skewers_pounding", under=here)
    s.add("herbs_decor", herb_pot(TEAL), (-0.72, 0.22, 0), size=1.0, under="for_skewers_pounding")

    s.mark("for_skewers", under=here)
    s.add("long_board", dark_board(1.42, 1.08), (0.19, -0.07, 0), under="for_skewers", plain=True)
    spare = [
        lathe([(0, 0), (0.085, 0), (0.095, 0.16), (0.1, 0.17), (0.085, 0.165), (0.08, 0.05), (0, 0.05)], SUN, 16)
    ] + [
        rod((0.03 * math.cos(a), 0.03 * math.sin(a), 0.05), (0.1 * math.cos(a), 0.1 * math.sin(a), 0.42), 0.009, c)
        for a, c in zip(np.linspace(0, 5.2, 6), ("#F0BC7C", "#E2A566", "#F3C588") * 2)
    ]
    s.add("sticks_decor", spare, (0.68, 0.6, 0), under="for_skewers")
    look_down(s, "camera_skewers", (0.16, 0.05, 0.1), 1.16, 56)

    s.mark("for_pounding", under=here)
    s.add("wooden_board", dark_board(0.94, 0.82), (0, -0.1, 0), under="for_pounding", plain=True)
    s.add("pepper_decor", shaker("#5B3A2C"), (0.64, 0.22, 0), size=1.0, under="for_pounding")
    garlic = [
        pebble((0.05 * math.cos(a), 0.05 * math.sin(a), 0.055), (0.045, 0.045, 0.055), "#FFF8F0", 1)
        for a in np.linspace(0, 5.03, 5)
    ] + [sweep([(0, 0, 0.09), (0.01, 0, 0.15)], [0.022, 0.01], "#EBD9C4", 6)]
    s.add("garlic_decor", garlic, (0.64, -0.1, 0), size=0.9, under="for_pounding")

    # a mat on which pale dough stands out
    s.mark("for_wrap_shape", under=here)
    lines = moved(otter_print("#36B0A8"), (0, -0.01, 0.0158))
    s.add(
        "pastry_mat",
        [
            cookie(round_rect(0.96, 0.84, 0.1, 5), 0.014, 0.006, "#FFF1DA", "matte", 1),
            cookie(round_rect(0.89, 0.77, 0.07, 5), 0.006, 0.002, "#1F9690", "matte", 1).moved((0, 0, 0.01)),
            *lines,
        ],
        (0, -0.1, 0.02),
        under="for_wrap_shape",
        plain=True,
    )
    s.add("flour_decor", flour_bag(), (-0.57, 0.43, 0), size=0.62, under="for_wrap_shape")

    s.mark("for_shape", under=here)
    s.add(
        "rolling_pin",
        [
            sweep([(-0.26, 0, 0), (0, 0, 0), (0.26, 0, 0)], 0.056, "#E2A566", 14),
            *[sweep([(x * 0.32, 0, 0), (x * 0.42, 0, 0)], [0.024, 0.03], CORAL, 8) for x in (-1, 1)],
        ],
        (0.26, 0.39, 0.058),
        (0, 0, 3),
        under="for_shape",
        loose=True,
    )

    s.mark("for_wrap", under=here)
    s.add(
        "water_decor",
        [
            *bowl(CORAL),
            cookie(disc(0.115, 22), 0.006, 0.002, "#8FE3EA", "gloss", 1).moved((0, 0, 0.09)),
            sweep([(0.03, 0, 0.1), (0.12, 0.02, 0.2), (0.2, 0.03, 0.27)], [0.02, 0.012, 0.016], "#E2A566", 7),
        ],
        (0.56, 0.42, 0),
        under="for_wrap",
    )

    # a laid place: bowls and plates stand on it
    s.mark("for_bowl", under=here)
    s.add(
        "place_mat",
        [
            cookie(disc(0.5, 44, stretch=0.86), 0.012, 0.005, "#FFF1DA", "matte", 1),
            cookie(disc(0.46, 44, stretch=0.85), 0.005, 0.002, "#1F9690", "matte", 1).moved((0, 0, 0.009)),
            *moved(otter_print("#2FA79F"), (0, -0.01, 0.0138), size=0.98),
        ],
        (0, -0.1, 0),
        under="for_bowl",
        plain=True,
    )
    s.add("place_herbs_decor", herb_pot(SUN), (-0.61, 0.21, 0), size=1.05, under="for_bowl")

    fork = [
        sweep(
            [(0, -0.26, 0.012), (0, 0, 0.012), (0, 0.1, 0.016)], [0.02, 0.012, 0.022], STEEL_LIGHT, 6, finish="metal"
        ),
        *[rod((x, 0.1, 0.016), (x, 0.22, 0.014), 0.008, STEEL_LIGHT, "metal", 5) for x in (-0.026, 0, 0.026)],
    ]
    s.add(
        "fork_decor",
        cloth(CORAL, 0.24, 0.5) + moved(fork, (0, 0, 0.04)),
        (-0.68, -0.24, 0),
        (0, 0, 4),
        under="for_bowl",
    )

    juice = [
        lathe(
            [(0, 0), (0.07, 0), (0.085, 0.02), (0.1, 0.2), (0.1, 0.21), (0.09, 0.205), (0, 0.195)],
            ["#FFA92E"] * 3 + ["#FFD27A", "#FFF6E6", "#FFA92E", "#FFC75E"],
            20,
            "gloss",
        ),
        sweep([(0.02, 0, 0.15), (0.05, 0, 0.3), (0.13, 0, 0.35)], 0.014, CORAL, 7),
    ]
    s.add("juice_decor", juice, (0.6, 0.34, 0), under="for_bowl", loose=True)

    baking(s)

    middle = (0, -0.03, 0.06)
    look_down(s, "camera_dough", middle, 0.98, 54, poses=["面团0"])
    look_down(s, "camera_dough_close", (0, -0.05, 0.06), 0.9, 56, poses=["面团1", "锤牛肉界面镜头"])
    look_down(s, "camera_sandwich", (0.16, -0.06, 0.1), 0.92, 48, poses=["切三明治"])
