from kitchen import *


def piping_bag():
    """A cone of cloth, twisted shut behind a band, with a star nozzle. `open` makes it a wide mouth to be filled."""

    def cloth_of(profile, colours):
        piece = lathe(profile, colours, 24, "matte")
        x, y, z = piece.points.T
        folds = 1 + 0.07 * np.cos(8 * np.arctan2(y, x) + 9 * z) * smooth_step((z - 0.12) / 0.25)
        piece.points[:, :2] *= folds[:, None]
        return piece

    cream, shade = "#FFF6E6", "#F0D9B4"
    colours = [cream] * 6 + [shade, cream, cream, shade, shade, shade]
    tied = [(0.036, 0.08), (0.06, 0.15), (0.094, 0.24), (0.126, 0.33), (0.128, 0.38), (0.1, 0.42), (0.042, 0.445)]
    tied += [(0.06, 0.5), (0.1, 0.55), (0.092, 0.555), (0.03, 0.52), (0, 0.515)]
    wide = [(0.036, 0.08), (0.06, 0.15), (0.094, 0.24), (0.126, 0.33), (0.134, 0.38), (0.138, 0.42), (0.142, 0.445)]
    wide += [(0.15, 0.5), (0.168, 0.54), (0.155, 0.54), (0.12, 0.47), (0, 0.46)]
    bag = cloth_of(tied, colours)
    opened = cloth_of(wide, colours).points

    nozzle = lathe(
        [(0, -0.01), (0.014, -0.02), (0.024, -0.015), (0.04, 0.06), (0.05, 0.1), (0, 0.1)], STEEL, 24, "metal"
    )
    x, y, z = nozzle.points.T
    teeth = np.cos(6 * np.arctan2(y, x))
    nozzle.points[:, :2] *= (1 + 0.26 * teeth * smooth_step((0.075 - z) / 0.05))[:, None]
    nozzle.colours = mix(STEEL, "#C9D6EA", smooth_step(0.5 + teeth * smooth_step((0.085 - z) / 0.05)))
    ring = lambda r, z, thick: sweep(
        [(r * math.cos(a), r * math.sin(a), z) for a in np.linspace(0, 2 * math.pi, 17)], thick, CORAL, 6
    )
    band, collar = ring(0.045, 0.447, 0.019), ring(0.046, 0.098, 0.011)

    parts = [bag, nozzle, band, collar]
    for piece in parts:
        x, y, z = piece.points.T
        press = 1 - 0.42 * np.exp(-(((z - 0.27) / 0.09) ** 2))  # two fingers around its middle
        piece.keys = {
            "squeeze": np.column_stack([x * press, y * (2 - press) ** 0.3, z - 0.035 * smooth_step((z - 0.2) / 0.2)]),
            "open": piece.points.copy(),
        }
    bag.keys["open"] = opened
    band.keys["open"] = ring(0.15, 0.447, 0.019).points
    return parts


def station(s):
    here = counter_part(s, "cookies", 2, ("#FFD9E2", "#FFE6EC", "#FFDFE7"), CORAL_CLOTH, columns=12)
    s.add(
        "cookies_tray",
        [
            block((1.3, 0.8, 0.05), 0.02, STEEL_DARK, steps=2, finish="metal"),
            block((1.22, 0.72, 0.02), 0.008, "#1F9690", (0, 0, 0.04), steps=1, finish="matte"),
        ]
        + [
            sweep(
                [(x * 0.64, -0.12, 0.04), (x * 0.73, -0.09, 0.06), (x * 0.73, 0.09, 0.06), (x * 0.64, 0.12, 0.04)],
                0.022,
                STEEL,
                6,
                finish="metal",
            )
            for x in (1, -1)
        ],
        (0, -0.1, 0),
        under=here,
        plain=True,
    )
    places = [((i - 1.5) * 0.3, -0.1 + (0.175 if row == 0 else -0.175), 0.061) for row in (0, 1) for i in range(4)]
    s.add(
        "cookies_rings",
        [
            sweep(
                [(x + 0.115 * math.cos(a), y + 0.115 * math.sin(a), 0.061) for a in np.linspace(0, 2 * math.pi, 25)],
                0.006,
                "#A6EBE2",
                3,
                finish="matte",
            )
            for x, y, _ in places
        ],
        under=here,
        plain=True,
    )
    s.chain("cookies_place", places, under=here)
    s.add("cookies_bag", piping_bag(), (-0.45, 0.065, 0.2), (12, 0, 0), under=here, loose=True)
    s.mark("cookies_bag_filling", (0.62, 0.3, 0.1), under=here)  # where it waits for the dough, its mouth open
    s.mark("cookies_bottle", (0.82, 0.2, 0), under=here)
    s.add("jar_decor", jar("#6B3A22", SUN), (0.76, 0.44, 0), size=1.0, under=here)
    s.add("cloth_decor", cloth(CORAL, 0.3, 0.24), (0.45, 0.47, 0), (0, 0, -6), under=here)
    look_down(s, "camera_cookies", (0, 0.03, 0.08), 1.14, 64, poses=["曲奇摄像机"])
