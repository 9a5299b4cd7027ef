from kitchen import *

WIDE, DEEP, FOOT, HIGH = 0.9, 0.84, 0.05, 0.46
LEFT = -0.16  # its middle
HINGE = DEEP / 2 - 0.05
MOTOR = LEFT + 0.67
MOTOR_TOP = 0.24


def ice_box():
    """A flat basin with a wall behind it: nothing hides what stands in there."""
    thick, low, inner = 0.08, 0.1, "#3F8FBE"
    side, back = (WIDE - thick) / 2, (DEEP - thick) / 2
    return [
        block((WIDE, DEEP, FOOT), 0.022, "#4FB0DC", steps=2),
        *[block((thick, DEEP, low), 0.03, "#4FB0DC", (x, 0, FOOT - 0.02), steps=2) for x in (-side, side)],
        block((WIDE, thick, HIGH), 0.035, "#4FB0DC", (0, back, FOOT - 0.02), steps=2),
        block((WIDE - 2 * thick + 0.03, DEEP - thick, 0.02), 0.006, inner, (0, -0.03, FOOT - 0.006), steps=1),
        block((WIDE - 0.1, 0.02, HIGH - 0.1), 0.008, "#6DBBE0", (0, back - thick / 2 - 0.004, FOOT + 0.02), steps=1),
    ]


def hood():
    """Of glass, so only its frame is seen. It swings up round the upper edge of the wall behind."""
    rim, wide, front, low = "#FFFDF6", WIDE - 0.07, -HINGE - DEEP / 2 + 0.03, 0.1 - HIGH
    edge = np.array(round_rect(wide, HINGE + DEEP / 2 - 0.03, 0.07, 3)) + (0, front / 2)
    return [
        sweep([(x, y, 0) for x, y in [*edge, edge[0]]], 0.03, rim, 6),
        *[sweep([(x, front, -0.01), (x, front, low)], 0.026, rim, 6) for x in (-wide / 2 + 0.03, wide / 2 - 0.03)],
        sweep([(-wide / 2 + 0.03, front, low), (wide / 2 - 0.03, front, low)], 0.028, rim, 6),
        sweep(
            [
                (-0.2, front - 0.02, low),
                (-0.18, front - 0.08, low),
                (0.18, front - 0.08, low),
                (0.2, front - 0.02, low),
            ],
            0.028,
            CORAL,
            8,
        ),
        *[  # light on the glass
            sweep([(x, y, 0), (x + long, y + long * 0.8, 0)], 0.011, "#FFFFFF", 5, finish="gloss", flat=0.3)
            for x, y, long in ((-wide * 0.43, front * 0.42, 0.2), (-wide * 0.4, front * 0.54, 0.13))
        ],
    ]


def lollies():
    """Three of them in a cup."""
    pieces = [
        lathe([(0, 0), (0.09, 0), (0.11, 0.16), (0.116, 0.17), (0.1, 0.168), (0.085, 0.03), (0, 0.03)], CORAL, 24)
    ]
    for x, y, lean, colour in (
        (-0.05, 0.01, 14, "#FF8FA0"),
        (0.045, 0.035, -12, "#8CCB4A"),
        (0.005, -0.04, 2, "#FFC93D"),
    ):
        ice = [
            rod((0, 0, 0), (0, 0, 0.12), 0.012, WOOD_LIGHT),
            cookie(round_rect(0.09, 0.17, 0.044, 5), 0.045, 0.018, colour, "gloss", 2).moved(
                (0, 0.022, 0.19), (90, 0, 0)
            ),
        ]
        pieces += moved(ice, (x, y, 0.05), (0, lean, 0))
    return pieces


def station(s):
    """One looks through its glass hood. The motor with crank and dial stands at its right."""
    here = counter_part(s, "freezer", 3, ("#CDE6F8", "#DBEEFA", "#D3EAF9"), SUN_CLOTH, columns=12)
    s.add("freezer", ice_box(), (LEFT, 0, 0), under=here)
    s.add(
        "freezer_motor",
        [block((0.37, 0.58, MOTOR_TOP), 0.06, TEAL, steps=2)],
        (MOTOR, 0.13, 0),
        under=here,
        loose=True,
    )
    hinge = (LEFT, HINGE, FOOT + HIGH)
    s.add("freezer_door", hood(), hinge, under=here, loose=True)
    s.mark("freezer_door_open", hinge, (-108, 0, 0), under=here)
    s.mark("freezer_glass", (0, -HINGE, 0), under="freezer_door")
    snow, x, y = [], WIDE / 2 - 0.05, DEEP / 2 - 0.04
    for k, (at, size) in enumerate(
        [((x * t, y), 0.075 + 0.03 * abs(t)) for t in np.linspace(-1, 1, 11)]
        + [((side * x, y * t), 0.05 + 0.035 * abs(t)) for side in (-1, 1) for t in (0.72, 0.42, -0.7, -0.98)]
        + [((side * x * 0.84, -y), 0.05) for side in (-1, 1)]
    ):
        size *= (1, 0.82, 1.12)[k % 3]
        lump = pebble((*at, 0.01), (size, size * 0.8, size * 0.5), ("#FFFFFF", "#F0F9FF")[k % 2], 1, finish="matte")
        lump.keys["bare"] = lump.points * 0.02 + np.array((*at, 0)) * 0.98
        snow.append(lump)
    s.add("freezer_frost", snow, (0, -HINGE, 0), under="freezer_door", loose=True)
    s.add(
        "freezer_tray",
        [
            block((0.7, 0.68, 0.03), 0.013, "#2F7FB4", steps=2, top="#4C9CCB"),
            block((0.34, 0.05, 0.06), 0.02, CORAL, (0, -0.35, 0), steps=2),
        ],
        (LEFT, -0.02, FOOT + 0.02),
        under=here,
        loose=True,
    )
    s.mark("freezer_tray_out", (LEFT, -0.46, FOOT + 0.06), under=here)
    s.mark("freezer_food", (0, 0, 0.034), under="freezer_tray")
    s.add(
        "freezer_crank",
        [
            cookie(disc(0.09, 22), 0.04, 0.015, "#FFFDF6", steps=2),
            rod((0, 0, 0.05), (0.13, 0, 0.05), 0.026, STEEL),
            sweep([(0.13, 0, 0.06), (0.13, 0, 0.14)], 0.042, CORAL, 8),
        ],
        (MOTOR, -0.01, MOTOR_TOP - 0.01),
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
        (MOTOR, 0.28, MOTOR_TOP - 0.01),
        under=here,
    )
    s.add(
        "freezer_dial",
        [block((0.026, 0.1, 0.014), 0.006, CORAL, (0, 0.03, 0), steps=1), pebble((0, 0, 0.01), 0.022, STEEL_DARK, 1)],
        (MOTOR, 0.28, MOTOR_TOP + 0.012),
        (0, 0, 120),
        under=here,
        loose=True,
    )
    s.mark("freezer_dial_full", (MOTOR, 0.28, MOTOR_TOP + 0.012), (0, 0, -120), under=here)
    s.add("jar_decor", jar("#FF8FA0", TEAL), (-0.86, 0.43, 0), size=0.9, under=here)
    s.add("lollies_decor", lollies(), (-0.85, 0.02, 0), size=1.1, under=here)
    s.add(
        "ice_decor",
        bowl("#5DBBE0")
        + [
            dice(0.075, 0.014, "#D9F3FC", p, (10, 20, t))
            for p, t in (((-0.05, 0.02, 0.08), 20), ((0.05, 0.03, 0.09), 60))
        ]
        + [dice(0.07, 0.014, "#F2FCFF", (0, -0.05, 0.1), (20, 0, 35))],
        (-0.92, -0.4, 0),
        size=0.95,
        under=here,
    )
    spoon = sweep(
        [(0, -0.2, 0.012), (0, 0.02, 0.012), (0, 0.08, 0.016), (0, 0.16, 0.014)],
        [0.018, 0.011, 0.034, 0.03],
        STEEL_LIGHT,
        8,
        smooth=13,
        finish="metal",
        flat=0.5,
    )
    s.add(
        "spoon_decor",
        cloth(TEAL, 0.26, 0.44) + moved([spoon], (0, 0, 0.045)),
        (0.84, -0.5, 0),
        (0, 0, -6),
        under=here,
    )
    look_down(s, "camera_freezer", (LEFT + 0.12, -0.22, 0.2), 1.24, 54, poses=["冰箱0"])
    look_down(s, "camera_freezer_crank", (LEFT + 0.16, 0.03, 0.26), 1.06, 58, poses=["冰箱1"])
