from kitchen import *

WIDE, DEEP, OIL = 1.08, 0.94, 0.145
NET = (0.84, 0.66)  # the basket
BACK = 0.24  # its pivot is so far behind its middle


def station(s):
    here = counter_part(s, "fryer", 3, ("#BDEBE3", "#D2F3EC", "#C6EFE7"), WARM_PLANKS, columns=12)
    s.add(
        "fryer",
        tub(WIDE, DEEP, 0.3, 0.09, TEAL, STEEL_DARK)
        + [block((0.96, 0.05, 0.17), 0.016, "#FFF1DA", (0, -DEEP / 2, 0.06), steps=2)],
        under=here,
    )
    oil = cookie(round_rect(WIDE - 0.16, DEEP - 0.16, 0.08, 4), 0.02, 0.008, "#9A5216", "gloss", 1, top="#B4641C")
    bubbles = [
        pebble((x, y, 0.02), (r, r, 0.008), "#FFDD7E", 1, finish="gloss")
        for x, y, r in (
            (-0.4, 0.2, 0.03),
            (0.38, 0.27, 0.024),
            (0.41, -0.2, 0.032),
            (-0.4, -0.24, 0.026),
            (0.06, 0.02, 0.024),
            (-0.14, 0.3, 0.02),
            (0.2, -0.31, 0.022),
        )
    ]
    s.add("fryer_oil", [oil, *bubbles], (0, 0, OIL - 0.02), under=here, loose=True)
    (w, d), low = NET, 0.17
    rim = round_rect(w, d, 0.08, 3)
    rim = rim + [rim[0]]
    wire = [
        sweep([(x, y, 0) for x, y in rim], 0.02, STEEL_LIGHT, 6, finish="metal"),
        sweep([(x * 0.92, y * 0.9, -low) for x, y in rim], 0.011, STEEL_LIGHT, 5, finish="metal"),
    ]
    for i in range(8):
        x = (i - 3.5) * w / 8
        line = [(x, -d / 2, 0), (x, -d * 0.45, -low), (x, d * 0.45, -low), (x, d / 2, 0)]
        wire.append(sweep(line, 0.007, STEEL_LIGHT, 4, finish="metal"))
    for i in range(6):
        y = (i - 2.5) * d / 6
        line = [(-w / 2, y, 0), (-w * 0.46, y, -low), (w * 0.46, y, -low), (w / 2, y, 0)]
        wire.append(sweep(line, 0.007, STEEL_LIGHT, 4, finish="metal"))
    handle = [
        sweep([(0, -d / 2, 0), (0, -d / 2 - 0.12, 0.05), (0, -d / 2 - 0.17, 0.07)], 0.02, STEEL_LIGHT, 6),
        sweep([(0, -d / 2 - 0.2, 0.08), (0, -d / 2 - 0.4, 0.13)], [0.04, 0.046], CORAL, 8),
    ]
    up = (0, BACK, 0.35)
    s.add("fryer_basket", moved(wire + handle, (0, -BACK, 0.12)), up, under=here, loose=True)
    s.mark("fryer_basket_down", (0, BACK, up[2] - 0.136 / KITCHEN), under=here)
    s.chain(
        "fryer_piece",
        [((i - 1) * 0.25, y - BACK, 0.12 - low + 0.02) for y in (0.14, -0.14) for i in range(3)],
        under="fryer_basket",
    )
    s.mark("origin_fryer", (0, BACK - 0.646 / KITCHEN, up[2] + 0.012 / KITCHEN), under=here)
    s.add("fryer_knob", moved(knob(), size=0.6), (0.36, -DEEP / 2 - 0.02, 0.145), (90, 0, 0), under=here, loose=True)
    s.mark("fryer_dish", (0.77, -0.2, 0), under=here)
    s.mark("fryer_dish_outside", (0.77 + 1 / KITCHEN, -0.2, 0), under=here)
    s.add("salt_decor", shaker(), (-0.76, 0.3, 0), size=1.1, under=here)
    s.add("herbs_decor", herb_pot(SUN), (0.78, 0.42, 0), size=1.1, under=here)
    s.add("tongs_decor", tongs(), (-0.78, -0.2, 0), (0, 0, 78), 0.95, under=here)
    look_down(s, "camera_fryer", (0.02, -0.04, 0.25), 1.24, 55)
    look_down(s, "camera_fryer_close", (0, -0.03, 0.25), 1.14, 58)
