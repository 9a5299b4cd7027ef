from kitchen import *


def station(s):
    here = counter_part(s, "noodles", 3, ("#FFE3A8", "#FFEBC0", "#FFE7B4"), "#F6D3A0", columns=12)
    s.add(
        "noodles_press",
        [
            block((1.06, 0.6, 0.07), 0.03, TEAL, (0.06, 0.24, 0), steps=2),
            block((0.12, 0.5, 0.3), 0.05, CORAL, (-0.42, 0.24, 0.05), steps=2),
            block((0.34, 0.5, 0.3), 0.06, CORAL, (0.5, 0.24, 0.05), steps=2),
            block((0.76, 0.2, 0.04), 0.015, "#FFF1DA", (-0.02, 0.46, 0.26), (-24, 0, 0), steps=2),
            block((0.74, 0.24, 0.03), 0.012, "#FFF1DA", (-0.02, -0.06, 0.1), (30, 0, 0), steps=2),
        ],
        under=here,
    )
    grooves = (
        [(0, -0.35), (0.07, -0.35), (0.095, -0.32)]
        + [
            (r, x + k)
            for x in np.linspace(-0.28, 0.28, 8)
            for k, r in ((-0.018, 0.095), (-0.012, 0.103), (0.012, 0.103), (0.018, 0.095))
        ]
        + [(0.095, 0.32), (0.07, 0.35), (0, 0.35)]
    )
    for i, y in enumerate((0.12, 0.33)):
        roller = lathe(grooves, [STEEL if r > 0.1 else STEEL_LIGHT for r, _ in grooves], 14, "metal").moved(
            turn=(0, 90, 0)
        )
        s.add(f"noodles_roller_{i}", roller, (-0.02, y, 0.25), under=here, loose=True)
    s.add(
        "noodles_handle",
        [
            cookie(disc(0.1, 24), 0.045, 0.016, SUN, steps=2),
            rod((0, 0, 0.055), (0, 0.19, 0.055), 0.027, STEEL),
            sweep([(0, 0.19, 0.06), (0, 0.19, 0.16)], 0.046, SUN, 8),
        ],
        (0.5, 0.16, 0.35),
        (14, 0, 0),
        under=here,
        loose=True,
    )  # it turns about its own z axis, the one that points at the child
    s.mark("noodles_dough", (-0.02, 0.3, 0.4), under=here)
    s.mark("noodles_out", (-0.02, -0.02, 0.2), under=here)
    s.add(
        "noodles_mat",
        [cookie(round_rect(0.86, 0.44, 0.08, 4), 0.012, 0.005, "#22918B", "matte", 1)],
        (-0.02, -0.46, 0),
        under=here,
        plain=True,
    )
    s.mark("noodles_plate", (-0.02, -0.46, 0.012), under=here)
    s.mark("noodles_plate_outside", (-0.02 + 0.5 / KITCHEN, -0.46, 0.012), under=here)
    s.mark("origin_noodles", (-1.18 / KITCHEN, 2.4 / KITCHEN, -0.45 / KITCHEN), under=here)
    s.add("flour_decor", flour_bag(), (-0.7, 0.24, 0), size=0.85, under=here)
    s.add(
        "eggs_decor",
        bowl(SUN)
        + [
            pebble(p, (0.045, 0.045, 0.058), "#F8D9B2", 1, (20 * i, 30, 0), "gloss")
            for i, p in enumerate(((-0.05, 0.02, 0.13), (0.05, 0.03, 0.13), (0, -0.055, 0.13)))
        ],
        (-0.7, -0.26, 0),
        size=1.0,
        under=here,
    )
    look_down(s, "camera_noodles", (0, -0.03, 0.16), 1.36, 50, poses=["制面机0"])
    look_down(s, "camera_noodles_plate", (0, -0.44, 0.05), 0.92, 55, poses=["制面机1"])
