from kitchen import *

MAT = 0.235  # beside it there is room for dishes


def station(s):
    here = counter_part(s, "sushi", 2, ("#BDEBE3", "#D2F3EC", "#C6EFE7"), SKY_CLOTH, columns=12)
    s.add(
        "sushi_board",
        [block((0.88, 0.84, 0.04), 0.016, "#6E3F26", steps=2, top="#8A5232")],
        (MAT, -0.12, 0),
        under=here,
        plain=True,
    )
    mat = [
        sweep([(-0.4, y, 0), (0.4, y, 0)], 0.017, ("#DDE39A", "#CBD67E")[i % 2], 5)
        for i, y in enumerate(np.linspace(-0.3, 0.3, 17))
    ]
    cords = [sweep([(x, y, 0.014) for y in np.linspace(-0.31, 0.31, 25)], 0.008, CORAL, 4) for x in (-0.28, 0, 0.28)]
    s.add("sushi_mat", mat, (MAT, -0.12, 0.058), under=here, loose=True)
    s.add("sushi_cords", cords, (MAT, -0.12, 0.058), under=here, loose=True)
    s.mark("sushi_dish", (-0.455, -0.14, 0), under=here)
    s.mark("origin_sushi", (-0.0463 / KITCHEN, 0.062 / KITCHEN - 0.1, -0.1 / KITCHEN), (0, 0, -90), under=here)
    tea = [
        lathe(
            [(0, 0), (0.07, 0), (0.085, 0.02), (0.092, 0.15), (0.085, 0.152), (0.078, 0.12), (0, 0.12)],
            [TEAL] * 4 + ["#5CCFC4"] + ["#B7D74A"] * 2,
            20,
            "gloss",
        )
    ]
    s.add("tea_decor", tea, (0.66, 0.43, 0), size=1.1, under=here)
    ginger = [
        pebble((x, y, 0.035), (0.05, 0.035, 0.016), "#FF9FB0", 1, (10, 20, t))
        for x, y, t in ((-0.03, 0.02, 10), (0.035, -0.01, 70), (0, -0.03, 130))
    ]
    s.add("ginger_decor", side_tray(0.12, "#FFF6E6") + ginger, (-0.655, 0.37, 0), under=here)
    sticks = [rod((-0.22, y, 0.03), (0.24, y * 1.8, 0.03), 0.012, CORAL) for y in (-0.014, 0.02)]
    s.add(
        "chopsticks_decor",
        sticks + [block((0.05, 0.12, 0.02), 0.008, SUN, (-0.14, 0, 0), steps=1)],
        (0.74, -0.16, 0),
        (0, 0, 82),
        under=here,
    )
    look_down(s, "camera_sushi", (0, -0.1, 0.05), 0.93, 54)
    look_down(s, "camera_sushi_close", (MAT, -0.07, 0.05), 0.84, 54)
