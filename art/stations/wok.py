from kitchen import *

PAN = (-0.12, 0.06, 0.19)  # the pan's bottom, on its low stove
FRONT = -0.52  # the knob, as seen from there


def station(s):
    here = counter_part(s, "wok", 3, top=SUN_CLOTH, wall=1.0, columns=14)
    x, y, z = PAN
    s.add(
        "stove",
        [
            block((1.08, 0.98, 0.1), 0.045, "#3FC0B6", (0, 0.03, 0), steps=2),
            cookie(disc(0.47, 40), 0.02, 0.008, "#566785", steps=1).moved((0, 0, 0.092)),
            block((0.98, 0.29, 0.06), 0.024, "#FFF1DA", (0, FRONT + 0.01, 0.01), (34, 0, 0), steps=2),
        ],
        (x, y, 0),
        under=here,
    )
    s.add("flames", flames(14, 0.4, 0.95, lean=38), (x, y, 0.1), under=here, loose=True)
    s.add("wok", wok(), PAN, (0, 0, 152), PROP, under=here, loose=True)
    s.mark("wok_food", (0, 0, 0), under="wok")
    s.add("knob", knob(), (x, y + FRONT, 0.088), (34, 0, 0), 0.96, under=here, loose=True)
    s.mark("knob_on", (x, y + FRONT, 0.088), (15.91, 30.45, -60.64), under=here)  # 65 degrees about its own axis
    s.add(
        "knob_signs",
        moved(small_flame((-0.34, 0, 0), 0.5) + small_flame((0.34, 0, -0.03), 0.85), turn=(-50, 0, 0)),
        (x, y + FRONT - 0.045, 0.088),
        under=here,
    )
    spatula = [
        sweep([(0, 0, 0), (0.16, 0, 0.16), (0.36, 0, 0.37)], [0.016, 0.016, 0.02], "#D99A5A", 8),
        cookie(round_rect(0.16, 0.13, 0.045, 8), 0.016, 0.007, "#E2A566", steps=2).moved(
            (-0.055, 0, -0.045), (0, -38, 0)
        ),
    ]
    s.add("spatula", spatula, (x + 0.12, y + 0.06, 0.46), (0, 0, 58), 1.25, under=here, loose=True)
    rings = [
        (r, ("#C98247", "#E9B077")[i % 2]) for i, r in enumerate((0.33, 0.305, 0.25, 0.235, 0.18, 0.165, 0.11, 0.095))
    ]
    s.add(
        "mat_decor",  # whatever is to go into the pan waits on it
        [  # the topmost first: it hides what lies under it, which then costs nothing to draw
            cookie(disc(r, 36), 0.003 + 0.001 * k, 0.001, c, "matte", 0) for k, (r, c) in reversed([*enumerate(rings)])
        ],
        (x + 0.86, y - 0.2, 0),
        under=here,
        plain=True,
    )
    s.mark("wok_dish", (x + 0.86, y - 0.18, 0), under=here)
    s.mark("wok_bottle", (x + 0.83, y - 0.18, 0.213), under=here)
    for name, at in (("oil", (0.66, 0.4)), ("soy", (0.84, 0.46)), ("chili", (1.0, 0.38)), ("salt", (1.12, 0.22))):
        s.mark("wok_" + name, (x + at[0], y + at[1], 0), under=here)
    s.add("wok_eggs", bowl(CORAL), (x - 0.75, y - 0.1, 0), size=1.2, under=here)
    for i, (ex, ey) in enumerate(((-0.05, 0.02), (0.05, 0.03), (0, -0.055))):
        s.add(
            f"wok_egg_{i}",
            [pebble((0, 0, 0), (0.045, 0.045, 0.058), "#F8D9B2", 2, (20 * i, 30, 0), "gloss")],
            (1.2 * ex, 1.2 * ey, 0.156),
            size=1.2,
            under="wok_eggs",
            loose=True,
        )
    look_down(s, "camera_wok", (x + 0.12, y - 0.1, 0.36), 1.3, 53, 28.2, poses=["炒锅"])
