from kitchen import *


def station(s):
    here = counter_part(s, "freezer", 5, ("#CDE6F8", "#DBEEFA", "#D3EAF9"), "#F6D3A0")
    s.add(
        "freezer",
        cabinet(1.3, 0.8, 1.12, 0.09, "#5DBBE0", "#D5EFFA", "#FFFDF6")
        + [block((0.5, 0.5, 0.9), 0.05, TEAL, (0.92, 0.1, 0), steps=2)],
        (-0.22, 0, 0),
        under=here,
    )
    s.add(
        "freezer_frost",
        [
            pebble((x, y, z), (r * 1.4, r * 0.8, r), shine("#FFFFFF"), 1, finish="glow")
            for x, y, z, r in (
                (-0.45, -0.3, 0.1, 0.08),
                (-0.5, -0.28, 0.96, 0.1),
                (-0.3, -0.3, 1.0, 0.06),
                (0.48, -0.3, 0.1, 0.09),
                (0.5, -0.3, 0.98, 0.08),
                (0.3, -0.3, 0.1, 0.05),
            )
        ],
        (-0.22, 0, 0),
        under=here,
        loose=True,
    )
    s.add(
        "freezer_tray",
        [
            block((1.0, 0.56, 0.035), 0.015, "#FFFDF6", steps=2, top="#D9F1FA"),
            block((0.3, 0.04, 0.07), 0.016, TEAL, (0, -0.28, -0.01), steps=2),
        ],
        (-0.22, -0.04, 0.34),
        under=here,
        loose=True,
    )
    s.mark("freezer_tray_out", (-0.22, -0.66, 0.34), under=here)
    s.mark("freezer_food", (0, 0, 0.04), under="freezer_tray")
    door = [
        block((1.26, 0.09, 1.08), 0.035, "#EAF8FF", (0.63, 0, 0), steps=2),
        cookie(round_rect(0.78, 0.84, 0.12, 4), 0.02, 0.008, "#BDE6F6", steps=1)
        .moved((0, 0, 0), (90, 0, 0))
        .moved((0.56, -0.035, 0.54)),
        block((0.055, 0.06, 0.4), 0.022, CORAL, (1.14, -0.07, 0.36), steps=2),
        *[
            rod(
                (0.56 - 0.17 * math.cos(a), -0.065, 0.54 - 0.17 * math.sin(a)),
                (0.56 + 0.17 * math.cos(a), -0.065, 0.54 + 0.17 * math.sin(a)),
                0.03,
                "#FFFFFF",
            )
            for a in np.radians([90, 30, 150])
        ],
    ]
    s.add("freezer_door", door, (-0.85, -0.46, 0.02), under=here, loose=True)  # hinged at its left edge
    s.mark("freezer_door_open", (-0.85, -0.46, 0.02), (0, 0, -108), under=here)
    s.add(
        "freezer_crank",
        [
            cookie(disc(0.1, 22), 0.05, 0.018, "#FFFDF6", steps=2),
            rod((0, 0, 0.06), (0.17, 0, 0.06), 0.024, STEEL),
            sweep([(0.17, 0, 0.07), (0.17, 0, 0.17)], 0.038, CORAL, 8),
        ],
        (0.7, -0.16, 0.42),
        (90, 0, 0),
        under=here,
        loose=True,
    )
    s.add(
        "freezer_dial",
        [
            cookie(disc(0.1, 24), 0.02, 0.008, "#FFFDF6", steps=1),
            block((0.02, 0.08, 0.012), 0.005, CORAL, (0, 0.03, 0.02), steps=1),
        ],
        (0.7, -0.155, 0.74),
        (90, 0, 0),
        under=here,
        loose=True,
    )
    s.view("camera_freezer", (0, -3.3, 1.35), (0, -0.2, 0.56), 26, under=here, poses=["冰箱0"])
    s.view("camera_freezer_crank", (0.55, -1.9, 0.95), (0.45, 0, 0.52), 24, under=here, poses=["冰箱1"])
