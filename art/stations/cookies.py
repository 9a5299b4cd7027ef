from kitchen import *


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
    bag = sweep(
        [(0, 0, 0.03), (0, 0, 0.08), (0, 0, 0.22), (0, 0, 0.36), (0, 0, 0.44)],
        [0.022, 0.04, 0.1, 0.125, 0.07],
        "#FFF6E6",
        14,
        smooth=9,
        finish="matte",
    )
    bag.colours = mix("#8FD8F2", "#FFF6E6", smooth_step(np.sin(bag.points[:, 2] * 60) * 3))
    mouth = lathe(
        [(0.05, 0.44), (0.062, 0.49), (0.08, 0.54), (0.07, 0.54), (0.05, 0.49), (0, 0.46)],
        ["#FFF6E6", "#FFF6E6", "#8FD8F2", "#8FD8F2", "#FFE9C6", "#FFE9C6"],
        16,
        "matte",
    )
    parts = [
        bag,
        lathe([(0.012, -0.02), (0.03, 0.03), (0.04, 0.07), (0, 0.07)], STEEL_LIGHT, 12, "metal"),
        sweep(
            [(0.075 * math.cos(a), 0.075 * math.sin(a), 0.45) for a in np.linspace(0, 2 * math.pi, 13)], 0.022, CORAL, 6
        ),
        mouth,
    ]
    for piece in parts:
        x, y, z = piece.points.T
        press = 1 - 0.42 * np.exp(-(((z - 0.27) / 0.09) ** 2))  # two fingers around its middle
        wide = 1 + 1.1 * smooth_step((z - 0.34) / 0.1)  # to be filled: no knot, and a wide mouth
        piece.keys = {
            "squeeze": np.column_stack([x * press, y * (2 - press) ** 0.3, z - 0.035 * smooth_step((z - 0.2) / 0.2)]),
            "open": np.column_stack([x * wide, y * wide, z]),
        }
    s.add("cookies_bag", parts, (-0.45, 0.065, 0.2), (12, 0, 0), under=here, loose=True)
    s.mark("cookies_bag_filling", (0.62, 0.3, 0.1), under=here)  # where it waits for the dough, its mouth open
    s.mark("cookies_bottle", (0.82, 0.2, 0), under=here)
    s.add("jar_decor", jar("#6B3A22", SUN), (0.76, 0.44, 0), size=1.0, under=here)
    s.add("cloth_decor", cloth(CORAL, 0.3, 0.24), (0.45, 0.47, 0), (0, 0, -6), under=here)
    look_down(s, "camera_cookies", (0, 0.03, 0.08), 1.14, 64, poses=["曲奇摄像机"])
