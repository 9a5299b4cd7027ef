from kitchen import *


def station(s):
    here = counter_part(s, "dough", 2, ("#D9EFC0", "#E4F4D0", "#DEF2C8"), "#F3C9A0")
    s.add(
        "dough_board",
        [
            cookie(round_rect(1.24, 0.84, 0.2, 6), 0.05, 0.018, WOOD, steps=3, top="#F3C588"),
            *[block((1.2, 0.012, 0.003), 0.0014, "#E3A866", (0, y, 0.0495), steps=1) for y in (-0.2, 0.0, 0.2)],
        ],
        (0, -0.1, 0),
        under=here,
        plain=True,
    )
    s.add(
        "flour",
        [
            pebble((x, y, 0.05), (r, r * 0.7, 0.006), "#FFFDF6", 1, finish="matte")
            for x, y, r in ((-0.36, 0.12, 0.12), (-0.26, 0.18, 0.07), (0.42, -0.34, 0.09), (0.3, -0.37, 0.05))
        ],
        under=here,
        plain=True,
    )
    s.add(
        "rolling_pin",
        [
            sweep([(-0.3, 0, 0), (0, 0, 0), (0.3, 0, 0)], 0.058, "#E2A566", 14),
            *[sweep([(x * 0.36, 0, 0), (x * 0.46, 0, 0)], [0.024, 0.03], CORAL, 8) for x in (-1, 1)],
        ],
        (0.12, 0.36, 0.108),
        (0, 0, 6),
        under=here,
        loose=True,
    )
    s.add(
        "flour_decor",
        [
            lathe(
                [(0, 0), (0.15, 0), (0.165, 0.02), (0.16, 0.3), (0.13, 0.34), (0.15, 0.39), (0, 0.385)],
                ["#E9D3B0", "#E9D3B0", "#FFF1DA", "#FFF1DA", CORAL, "#FFF1DA", "#FFFDF6"],
                20,
                "matte",
            ),
            cookie(disc(0.07, 18), 0.02, 0.006, SUN, steps=1).moved((0, -0.145, 0.17), (90, 0, 0)),
        ],
        (-0.78, 0.42, 0),
        under=here,
    )
    s.mark("dough_middle", (0, -0.1, 0.052), under=here)
    s.mark("dough_dish_left", (-0.95, -0.2, 0), under=here)
    s.mark("dough_dish_right", (0.95, -0.2, 0), under=here)
    s.mark("origin_dough", (-0.598 / KITCHEN, 2.327 / KITCHEN - 0.1, -0.415 / KITCHEN + 0.052), under=here)
    s.mark("origin_skewers", (-0.367 / KITCHEN, 2.555 / KITCHEN - 0.1, -0.461 / KITCHEN + 0.052), under=here)
    s.view(
        "camera_dough", (0.0, -1.7, 2.0), (0.0, -0.08, 0.06), 25, under=here, poses=["面团0", "面团1", "锤牛肉界面镜头", "切三明治"]
    )
