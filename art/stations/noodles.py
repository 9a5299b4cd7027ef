from kitchen import *

SLIDE = 33  # degrees


def station(s):
    here = counter_part(s, "noodles", 3, ("#FFE3A8", "#FFEBC0", "#FFE7B4"), SKY_CLOTH, columns=12)
    press(s, here)
    s.add(
        "noodles_mat",
        [
            cookie(round_rect(0.94, 0.48, 0.09, 4), 0.03, 0.012, "#D08C4E", "soft", 2),
            cookie(round_rect(0.86, 0.4, 0.07, 4), 0.036, 0.004, "#1E8A84", "matte", 1),
        ],
        (-0.02, -0.4, 0),
        under=here,
        plain=True,
    )
    s.mark("noodles_pile", (-0.02, -0.4, 0.036), under=here)
    s.mark("noodles_plate", (0.51, -0.42, 0.036), under=here)  # on the mat's edge
    s.mark("origin_noodles", (-1.18 / KITCHEN, 2.4 / KITCHEN, -0.45 / KITCHEN), under=here)
    s.add("flour_decor", flour_bag(), (-0.74, 0.2, 0), size=0.82, under=here)
    s.mark("for_noodles", under=here)
    s.add(
        "eggs_decor",
        bowl(SUN)
        + [
            pebble(p, (0.045, 0.045, 0.058), "#F8D9B2", 1, (20 * i, 30, 0), "gloss")
            for i, p in enumerate(((-0.05, 0.02, 0.13), (0.05, 0.03, 0.13), (0, -0.055, 0.13)))
        ],
        (-0.72, -0.3, 0),
        under="for_noodles",
    )
    s.mark("for_press", under=here)
    s.add("jar_decor", jar("#F5E3C4", CORAL), (-0.74, -0.38, 0), size=1.2, under="for_press")
    s.add("cloth_decor", cloth(CORAL, 0.3, 0.24), (0.66, -0.42, 0), (0, 0, -14), under="for_press")
    look_down(s, "camera_noodles", (0, 0.03, 0.16), 1.32, 50, poses=["制面机0"])
    look_down(s, "camera_noodles_plate", (0.25, -0.4, 0.04), 0.92, 55, poses=["制面机1"])


def press(s, here):
    """Dough goes in behind, noodles come out in front and down the slide."""
    s.add(
        "noodles_press",
        [
            block((1.08, 0.44, 0.08), 0.03, TEAL, (0.04, 0.2, 0), steps=2),
            block((0.12, 0.4, 0.42), 0.05, CORAL, (-0.44, 0.2, 0.03), steps=2),
            block((0.32, 0.4, 0.42), 0.06, CORAL, (0.5, 0.2, 0.03), steps=2),
            block((0.76, 0.06, 0.36), 0.015, "#178F89", (-0.02, 0.34, 0.03), steps=1),
            block((0.76, 0.16, 0.035), 0.014, "#46536B", (-0.02, 0.42, 0.38), (-16, 0, 0), steps=2),
        ],
        under=here,
    )
    down = math.radians(SLIDE)
    top, long = np.array((0, 0.03, 0.2)), 0.36
    edges = [block((0.03, long, 0.05), 0.012, SUN, (x, 0, 0), steps=1) for x in (-0.375, 0.375)]
    s.add(
        "noodles_slide",
        [block((0.74, long, 0.025), 0.01, "#46536B", steps=1), *edges],
        (-0.02, top[1] - long / 2 * math.cos(down), top[2] - long / 2 * math.sin(down) - 0.015),
        (SLIDE, 0, 0),
        under=here,
    )
    # noodles lie along its x axis
    s.mark("noodles_out", (-0.02, top[1] + 0.03, top[2] + 0.04), (0, SLIDE, -90), under=here)

    grooves = (
        [(0, -0.35), (0.07, -0.35), (0.095, -0.32)]
        + [
            (r, x + k)
            for x in np.linspace(-0.28, 0.28, 8)
            for k, r in ((-0.018, 0.095), (-0.012, 0.106), (0.012, 0.106), (0.018, 0.095))
        ]
        + [(0.095, 0.32), (0.07, 0.35), (0, 0.35)]
    )
    smooth = [(0, -0.35), (0.07, -0.35), (0.09, -0.33), (0.09, 0.33), (0.07, 0.35), (0, 0.35)]
    for i, (y, z, profile) in enumerate(((0.1, 0.31, grooves), (0.27, 0.34, smooth))):
        roller = lathe(profile, [STEEL if r > 0.1 else STEEL_LIGHT for r, _ in profile], 14, "metal").moved(
            turn=(0, 90, 0)
        )
        s.add(f"noodles_roller_{i}", roller, (-0.02, y, z), under=here, loose=True)
    s.add(
        "noodles_dough",
        [cookie(round_rect(0.6, 0.2, 0.05, 4), 0.045, 0.02, "#FFE9B8", "soft", 3).moved((0, 0.1, 0))],
        (-0.02, 0.3, 0.43),
        (-8, 0, 0),
        under=here,
        loose=True,
    )  # it shrinks towards the rollers
    s.add(
        "noodles_handle",
        [
            cookie(disc(0.1, 24), 0.045, 0.016, SUN, steps=2),
            rod((0, 0, 0.05), (0, 0.16, 0.05), 0.027, STEEL),
            sweep([(0, 0.16, 0.055), (0, 0.16, 0.12)], 0.05, SUN, 8),
        ],
        (0.5, 0.16, 0.45),
        under=here,
        loose=True,
    )
