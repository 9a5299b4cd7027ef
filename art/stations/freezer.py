from kitchen import *

WIDE, DEEP, FOOT, HIGH = 0.96, 0.86, 0.07, 0.45
LEFT = -0.21  # its middle
MOTOR = LEFT + 0.69


def station(s):
    """One looks through its roof. The motor with crank and dial stands at its right."""
    here = counter_part(s, "freezer", 3, ("#CDE6F8", "#DBEEFA", "#D3EAF9"), SUN_CLOTH, columns=12)
    front = -DEEP / 2
    s.add(
        "freezer",
        glass_cabinet(WIDE, DEEP, HIGH, FOOT, "#4FB0DC", "#5FAAD0", "#FFFDF6"),
        (LEFT, 0, 0),
        under=here,
    )
    s.add("freezer_motor", [block((0.4, 0.8, 0.26), 0.06, TEAL, steps=2)], (MOTOR, 0, 0), under=here, loose=True)
    s.mark("freezer_glass", (LEFT, 0, FOOT + HIGH), under=here)
    snow, x, y = [], WIDE / 2 - 0.06, DEEP / 2 - 0.05
    for k, (at, size) in enumerate(
        [((x * t, y), 0.075 + 0.03 * abs(t)) for t in np.linspace(-1, 1, 11)]
        + [((side * x, y * t), 0.05 + 0.035 * abs(t)) for side in (-1, 1) for t in (0.72, 0.42, -0.7, -0.98)]
        + [((side * x * 0.84, -y), 0.05) for side in (-1, 1)]
    ):
        size *= (1, 0.82, 1.12)[k % 3]
        lump = pebble((*at, 0.01), (size, size * 0.8, size * 0.5), ("#FFFFFF", "#F0F9FF")[k % 2], 1, finish="matte")
        lump.keys["bare"] = lump.points * 0.02 + np.array((*at, 0)) * 0.98
        snow.append(lump)
    s.add("freezer_frost", snow, (LEFT, 0, FOOT + HIGH), under=here, loose=True)
    s.add(
        "freezer_tray",
        [
            block((0.74, 0.64, 0.03), 0.013, "#3E86B8", steps=2, top="#5DA7D2"),
            block((0.34, 0.05, 0.06), 0.02, CORAL, (0, -0.33, 0), steps=2),
        ],
        (LEFT, -0.02, FOOT + 0.03),
        under=here,
        loose=True,
    )
    s.mark("freezer_tray_out", (LEFT, -0.72, FOOT + 0.03), under=here)  # nothing is above it there
    s.mark("freezer_food", (0, 0, 0.034), under="freezer_tray")
    door = [
        block((0.92, 0.06, 0.06), 0.024, "#EAF8FF", (0, 0, 0), steps=2),
        block((0.92, 0.06, 0.06), 0.024, "#EAF8FF", (0, 0, HIGH - 0.07), steps=2),
        *[block((0.09, 0.055, HIGH - 0.01), 0.022, "#EAF8FF", (x, 0, 0.001), steps=2) for x in (-0.41, 0.41)],
        sweep(
            [(-0.24, -0.02, HIGH - 0.04), (-0.22, -0.08, HIGH - 0.03), (0.22, -0.08, HIGH - 0.03)]
            + [(0.24, -0.02, HIGH - 0.04)],
            0.024,
            CORAL,
            8,
        ),
    ]
    hinge = (LEFT, front - 0.02, FOOT + 0.005)
    s.add("freezer_door", door, hinge, under=here, loose=True)  # hinged at its lower edge
    s.mark("freezer_door_open", hinge, (88, 0, 0), under=here)
    s.add(
        "freezer_crank",
        [
            cookie(disc(0.09, 22), 0.04, 0.015, "#FFFDF6", steps=2),
            rod((0, 0, 0.05), (0.13, 0, 0.05), 0.026, STEEL),
            sweep([(0.13, 0, 0.06), (0.13, 0, 0.14)], 0.042, CORAL, 8),
        ],
        (MOTOR, -0.15, 0.25),
        under=here,
        loose=True,
    )
    s.add(
        "freezer_scale",
        [
            cookie(disc(0.13, 28), 0.02, 0.008, "#FFFDF6", steps=1),
            *[
                pebble((0.1 * math.cos(a), 0.1 * math.sin(a), 0.02), (0.014, 0.014, 0.006), c, 1)
                for a, c in zip(np.radians((210, 150, 90, 30, -30)), (CORAL, SUN, LEAF, "#5DBBE0", "#2F8FCF"))
            ],
        ],
        (MOTOR, 0.21, 0.25),
        under=here,
    )
    s.add(
        "freezer_dial",
        [block((0.026, 0.1, 0.014), 0.006, CORAL, (0, 0.03, 0), steps=1), pebble((0, 0, 0.01), 0.022, STEEL_DARK, 1)],
        (MOTOR, 0.21, 0.272),
        (0, 0, 120),
        under=here,
        loose=True,
    )
    s.mark("freezer_dial_full", (MOTOR, 0.21, 0.272), (0, 0, -120), under=here)
    s.add("jar_decor", jar("#FF8FA0", TEAL), (-0.84, 0.4, 0), size=1.0, under=here)
    s.add(
        "ice_decor",
        bowl("#5DBBE0")
        + [
            dice(0.075, 0.014, "#D9F3FC", p, (10, 20, t))
            for p, t in (((-0.05, 0.02, 0.08), 20), ((0.05, 0.03, 0.09), 60))
        ]
        + [dice(0.07, 0.014, "#F2FCFF", (0, -0.05, 0.1), (20, 0, 35))],
        (-0.87, -0.06, 0),
        size=0.95,
        under=here,
    )
    look_down(s, "camera_freezer", (LEFT + 0.1, -0.44, 0.2), 1.44, 54, poses=["冰箱0"])
    look_down(s, "camera_freezer_crank", (0.0, 0.02, 0.3), 1.14, 60, poses=["冰箱1"])
