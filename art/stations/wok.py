from kitchen import *


def stove(colour="#3FC0B6"):
    return [
        block((1.5, 1.0, 0.3), 0.06, colour, steps=2),
        block((1.32, 0.76, 0.03), 0.012, "#566785", (0, 0.06, 0.288), steps=1),
        block((1.36, 0.06, 0.21), 0.025, "#FFF1DA", (0, -0.49, 0.04), steps=2),
    ]


def station(s):
    here = counter_part(s, "wok", 4, columns=14)  # its view is wide: tossed food needs room
    s.add("stove", stove() + moved(burner(), (0, 0.06, 0)), (-0.1, 0, 0), under=here)
    s.add("flames", flames(10, 0.28, 0.86), (-0.1, 0.06, 0.315), under=here, loose=True)
    s.add("wok", wok(), (-0.1, 0.08, 0.455), (0, 0, 163), PROP, under=here, loose=True)
    s.mark("wok_food", (0, 0, 0), under="wok")
    s.add("knob", knob(), (-0.1, -0.525, 0.15), (72, 0, 0), 1.06, under=here, loose=True)
    s.mark("knob_on", (-0.1, -0.525, 0.15), (52.4, 59.5, -33.5), under=here)  # 65 degrees about its own axis
    s.add(
        "knob_signs",
        small_flame((-0.33, 0, 0), 0.5) + small_flame((0.33, 0, -0.03), 0.85),
        (-0.1, -0.545, 0.125),
        under=here,
    )
    spatula = [
        sweep([(0, 0, 0), (0.16, 0, 0.16), (0.36, 0, 0.37)], [0.016, 0.016, 0.02], "#D99A5A", 8),
        cookie(round_rect(0.16, 0.13, 0.045, 4), 0.016, 0.007, "#E2A566", steps=2).moved(
            (-0.055, 0, -0.045), (0, -38, 0)
        ),
    ]
    s.add("spatula", spatula, (0.02, 0.14, 0.725), (0, 0, 58), 1.25, under=here, loose=True)
    s.mark("wok_dish", (1.033, -0.053, 0), under=here)
    s.mark("wok_bottle", (1.0, 0.213, 0), under=here)
    for name, at in (("oil", (0.86, 0.57)), ("soy", (1.05, 0.61)), ("chili", (1.23, 0.56)), ("salt", (1.36, 0.39))):
        s.mark("wok_" + name, (*at, 0), under=here)
    s.add("wok_eggs", bowl(CORAL), (-1.14, 0.22, 0), size=1.2, under=here)
    for i, (x, y) in enumerate(((-0.05, 0.02), (0.05, 0.03), (0, -0.055))):
        s.add(
            f"wok_egg_{i}",
            [pebble((0, 0, 0), (0.045, 0.045, 0.058), "#F8D9B2", 1, (20 * i, 30, 0), "gloss")],
            (1.2 * x, 1.2 * y, 0.156),
            size=1.2,
            under="wok_eggs",
            loose=True,
        )
    s.view("camera_wok", (0.0, -2.78, 2.05), (0.0, -0.06, 0.511), 28.2, under=here, poses=["炒锅"])
    s.view("camera_wok_close", (-0.05, -1.91, 2.64), (-0.05, -0.07, 0.45), 28.2, under=here)
