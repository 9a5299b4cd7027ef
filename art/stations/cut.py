from kitchen import *


def station(s):
    here = counter_part(s, "cut", 2, top=MINT_CLOTH, columns=12)
    s.add("cutting_board", board(1.3, 0.72), (0, -0.16, 0.012), under=here)
    s.add("knife", knife(), (0.63, -0.43, 0.1), (12, 6, -52), 1.4, under=here, loose=True)
    s.add("salt_decor", shaker(), (-0.49, 0.34, 0), size=1.05, under=here)
    s.add(
        "peas_decor",
        bowl(TEAL)
        + [
            pebble((0.07 * math.cos(a), 0.07 * math.sin(a), 0.115), 0.045, "#6CC23C", finish="gloss")
            for a in (0, 1.25, 2.5, 3.8, 5)
        ]
        + [pebble((0, 0, 0.15), 0.045, "#7ACB48", finish="gloss")],
        (0.8, 0.44, 0),
        size=1.1,
        under=here,
    )
    s.mark("cut_food", (0, -0.14, 0.058), under=here)
    s.mark("cut_food_above", (0, -0.14, 1.05), under=here)
    s.mark("cut_tip", (-1.3, -0.1, 0.3), under=here)
    s.mark("cut_end", (1.3, -0.1, 0.3), under=here)
    s.mark("cut_container", (0.44, -0.16, 0.058), under=here)
    s.mark("cut_container_outside", (1.5, -0.16, 0.058), under=here)
    s.chain(
        "cut_plate",
        [(x, y, 0.058) for x, y in ((0, -0.18), (-0.4, -0.06), (0.4, -0.06), (-0.4, -0.42), (0.4, -0.42))],
        under=here,
    )
    s.mark("origin_cut", (0.66 / KITCHEN, -0.16 - 1.64 / KITCHEN, 0.057 - 0.6 / KITCHEN), (0, 0, -90), under=here)
    s.view("camera_cut", (0.0, -1.5, 1.72), (0.0, -0.06, 0.08), 24.8, under=here)
