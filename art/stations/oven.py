from kitchen import *

WIDE, DEEP, FOOT, HIGH = 1.36, 0.92, 0.17, 0.31


def heaters(thick, colour):
    """Along the back and the sides, two above each other."""
    y = DEEP / 2 - 0.12
    return [
        sweep([(-0.55, -0.3, z), (-0.55, y, z), (0.55, y, z), (0.55, -0.3, z)], thick, colour, 6, finish="glow")
        for z in (0.13, 0.23)
    ]


def sheet(wide, deep, high, colour):
    """Light that lies in the air: bright in the middle, gone at its edge."""
    across, along = np.meshgrid(np.linspace(-1, 1, 13), np.linspace(-1, 1, 9))
    x, y = across.ravel(), along.ravel()
    faces = [[r * 13 + c, r * 13 + c + 1, r * 13 + c + 14, r * 13 + c + 13] for r in range(8) for c in range(12)]
    colours = mix("#000000", colour, smooth_step(1.2 * (1 - x**4) * (1 - y**4)))
    return Piece(np.column_stack([x * wide / 2, y * deep / 2, np.full(len(x), high)]), faces, colours, "glow")


def station(s):
    """One looks through its roof. The foot's slanted front carries the buttons; the open door hides them."""
    here = counter_part(s, "oven", 3, ("#FFD9C8", "#FFE4D6", "#FFDED0"), WARM_PLANKS, columns=12)
    front = -DEEP / 2
    panel = [
        block((WIDE - 0.04, 0.16, 0.03), 0.012, "#FFF1DA", (0, front - 0.03, 0.06), (52, 0, 0), steps=2),
        block((WIDE, 0.14, 0.06), 0.02, TEAL, (0, front - 0.05, 0), steps=2),
    ]
    s.add("oven", glass_cabinet(WIDE, DEEP, HIGH, FOOT, TEAL, "#7A4A38", "#5CCFC4") + panel, under=here)
    s.add("oven_heaters", heaters(0.014, "#5A3428"), (0, 0, FOOT), under=here)
    warm = [*heaters(0.021, "#D06A1C"), sheet(1.12, 0.74, 0.1, "#6A3208"), sheet(1.16, 0.76, 0.42, "#351803")]
    s.add("oven_glow", warm, (0, 0, FOOT), under=here, loose=True)
    s.add(
        "oven_tray",
        [
            block((1.08, 0.72, 0.035), 0.015, STEEL_DARK, steps=2, top=STEEL, finish="metal"),
            *[sweep([(-0.5, y, 0.04), (0.5, y, 0.04)], 0.014, STEEL_LIGHT, 5, finish="metal") for y in (-0.335, 0.335)],
        ],
        (0, -0.02, FOOT + 0.045),
        under=here,
        loose=True,
    )
    s.mark("oven_food", (0, 0, 0.04), under="oven_tray")
    s.mark("oven_tray_out", (0, -0.02 - 0.4 / KITCHEN, FOOT + 0.045), under=here)
    door = [
        block((1.3, 0.06, 0.06), 0.024, "#FFF1DA", (0, 0, 0), steps=2),
        block((1.3, 0.06, 0.06), 0.024, "#FFF1DA", (0, 0, HIGH - 0.07), steps=2),
        *[block((0.09, 0.055, HIGH - 0.01), 0.022, "#FFF1DA", (x, 0, 0.001), steps=2) for x in (-0.605, 0.605)],
        sweep(
            [(-0.3, -0.02, HIGH - 0.04), (-0.28, -0.09, HIGH - 0.03), (0.28, -0.09, HIGH - 0.03)]
            + [(0.3, -0.02, HIGH - 0.04)],
            0.026,
            CORAL,
            8,
        ),
    ]
    s.add("oven_door", door, (0, front - 0.02, FOOT + 0.005), under=here, loose=True)  # hinged at its lower edge
    s.mark("oven_rim", (0, front, FOOT + HIGH), under=here)
    s.mark("oven_door_open", (0, front - 0.02, FOOT + 0.005), (86, 0, 0), under=here)
    slope = (52, 0, 0)
    s.add(
        "oven_button",
        [cookie(disc(0.072, 24), 0.05, 0.02, LEAF, "gloss", 2)],
        (0.52, front - 0.115, 0.125),
        slope,
        under=here,
        loose=True,
    )
    s.mark("oven_button_in", (0.52, front - 0.092, 0.107), slope, under=here)
    s.add(
        "oven_rail",
        [rod((-0.3, 0, 0), (0.3, 0, 0), 0.013, "#F3B58A")],
        (0, front - 0.117, 0.13),
        under=here,
    )
    s.add(
        "oven_marker",
        [pebble((0, 0, 0), (0.04, 0.034, 0.034), CORAL, 1, finish="gloss")],
        (-0.3, front - 0.13, 0.14),
        under=here,
        loose=True,
    )
    s.mark("oven_marker_end", (0.3, front - 0.13, 0.14), under=here)
    s.add("oven_dial", moved(knob(), size=0.5), (-0.52, front - 0.115, 0.125), slope, under=here, loose=True)
    mitt = mould(
        ball((0, 0, 0.03), (0.1, 0.13, 0.035), CORAL).join(ball((0.1, -0.01, 0.03), (0.045, 0.07, 0.03), CORAL), 0.03),
        0.02,
        "matte",
        budget=400,
    )
    s.add(
        "mitt_decor",
        [mitt, sweep([(-0.07, -0.14, 0.03), (0.07, -0.14, 0.03)], 0.034, "#FFF6E6", 8, finish="matte")],
        (-0.86, -0.1, 0),
        (0, 0, 14),
        1.15,
        under=here,
    )
    s.add("jar_decor", jar("#8A5A44", SUN), (0.86, 0.36, 0), size=1.1, under=here)
    s.add("herbs_decor", herb_pot(SUN), (-0.86, 0.42, 0), size=1.15, under=here)
    look_down(s, "camera_oven", (0, 0.0, 0.24), 1.38, 54, poses=["烤箱"])
    look_down(s, "camera_oven_tray", (0, 0.02, 0.24), 1.1, 58, poses=["烤箱1"])
    look_down(s, "camera_oven_dough", (0, 0.0, 0.2), 0.78, 60, poses=["烤箱2"])
