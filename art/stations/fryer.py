from kitchen import *


def station(s):
    here = counter_part(s, "fryer", 4, ("#FFE3A8", "#FFEBC0", "#FFE7B4"), "#F6D3A0")
    w, d, h = 1.06, 0.78, 0.44
    s.add(
        "fryer",
        cabinet_up(w, d, h, 0.09, TEAL, STEEL) + [block((0.9, 0.04, 0.16), 0.016, "#FFF1DA", (0, -0.41, 0.1), steps=2)],
        under=here,
    )
    oil = cookie(round_rect(w - 0.2, d - 0.2, 0.08, 4), 0.02, 0.008, "#F2A62B", "gloss", 1, top="#FFC23A")
    s.add(
        "fryer_oil",
        [
            oil,
            *[
                pebble((x, y, 0.02), (r, r, 0.008), "#FFDD7E", 1, finish="gloss")
                for x, y, r in (
                    (-0.3, 0.15, 0.03),
                    (0.22, 0.2, 0.022),
                    (0.32, -0.18, 0.03),
                    (-0.2, -0.2, 0.02),
                    (0.02, 0.02, 0.024),
                )
            ],
        ],
        (0, 0, 0.3),
        under=here,
        loose=True,
    )
    bw, bd = w - 0.3, d - 0.3
    rim = round_rect(bw, bd, 0.08, 3)
    rim = rim + [rim[0]]
    wire = [
        sweep([(x, y, 0) for x, y in rim], 0.018, STEEL_LIGHT, 6, finish="metal"),
        sweep([(x * 0.92, y * 0.9, -0.17) for x, y in rim], 0.011, STEEL_LIGHT, 5, finish="metal"),
    ]
    for i in range(7):
        x = (i - 3) * bw / 7
        wire.append(
            sweep(
                [(x, -bd / 2, 0), (x, -bd / 2 * 0.9, -0.17), (x, bd / 2 * 0.9, -0.17), (x, bd / 2, 0)],
                0.0075,
                STEEL_LIGHT,
                4,
                finish="metal",
            )
        )
    for i in range(4):
        y = (i - 1.5) * bd / 4
        wire.append(
            sweep(
                [(-bw / 2, y, 0), (-bw / 2 * 0.92, y, -0.17), (bw / 2 * 0.92, y, -0.17), (bw / 2, y, 0)],
                0.0075,
                STEEL_LIGHT,
                4,
                finish="metal",
            )
        )
    s.add(
        "fryer_basket",
        wire
        + [
            sweep([(0, -bd / 2, 0.0), (0, -0.45, 0.05), (0, -0.54, 0.08)], 0.018, STEEL_LIGHT, 6, finish="metal"),
            sweep([(0, -0.57, 0.09), (0, -0.8, 0.16)], [0.036, 0.042], CORAL, 8),
        ],
        (0, 0, 0.56),
        under=here,
        loose=True,
    )
    s.mark("fryer_basket_down", (0, 0, 0.56 - 0.136 / KITCHEN), under=here)
    s.chain("fryer_piece", [((i - 1) * 0.22, y, -0.14) for y in (0.1, -0.1) for i in range(3)], under="fryer_basket")
    s.add("fryer_knob", moved(knob(), size=0.6), (0.3, -0.43, 0.18), (90, 0, 0), under=here, loose=True)
    s.mark("fryer_dish", (-1.0, -0.2, 0), under=here)
    s.view("camera_fryer", (0, -2.3, 2.05), (0, -0.12, 0.36), 25, under=here)
    s.view("camera_fryer_close", (0, -1.6, 1.75), (0, -0.08, 0.42), 24, under=here)
