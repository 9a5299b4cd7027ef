from food import *

DARK = "#84300F"  # wing tips and ends
ROWS, COLUMNS = (40, 62, 84, 106, 128), (0.064, 0.004)  # its slices: how high round the breast, and where along it
SLICE = (0.042, 0.026)  # half as long, half as wide


def breast():
    return (
        ball((-0.004, 0, -0.002), (0.106, 0.08, 0.062), ROAST)
        .join(ball((0.034, 0, 0.014), (0.08, 0.081, 0.076), ROAST), 0.03)
        .join(stick((0.1, 0, 0.002), (0.132, 0, 0.01), 0.027, 0.02, ROAST), 0.025)
        .join(stick((-0.1, 0, 0.0), (-0.128, 0, 0.024), 0.024, 0.011, ROAST), 0.02)
    )


def limbs(skin):
    """Drumsticks that point up, and folded wings: pieces of their own, so that a crease shows where they lie."""
    out = []
    for y in (1, -1):
        leg = sweep(
            [
                (-0.03, 0.058 * y, -0.012),
                (-0.062, 0.064 * y, 0.0),
                (-0.1, 0.06 * y, 0.018),
                (-0.13, 0.05 * y, 0.036),
                (-0.15, 0.044 * y, 0.05),
            ],
            [0.026, 0.034, 0.027, 0.015, 0.0115],
            ROAST,
            8,
            smooth=8,
            finish="gloss",
        )
        wing = sweep(
            [
                (0.082, 0.062 * y, 0.012),
                (0.05, 0.082 * y, -0.008),
                (0.018, 0.086 * y, -0.026),
                (0.04, 0.087 * y, -0.038),
                (0.078, 0.078 * y, -0.036),
            ],
            [0.016, 0.0185, 0.016, 0.015, 0.009],
            ROAST,
            6,
            smooth=9,
            finish="gloss",
        )
        out += [leg, wing]
    for limb in out:
        limb.colours = skin(limb.points, limb.colours)
    return out


def roasted(p, c):
    """Amber where it bulges, dark at its tips and below."""
    glow = smooth_step(0.42 + p[:, 2] * 5 + 0.16 * np.sin(p[:, 0] * 52 + 1) * np.sin(p[:, 1] * 47))
    tips = smooth_step((np.abs(p[:, 0] + 0.005) - 0.1) / 0.05)
    return mix(mix(ROAST, LIGHT, 0.75 * glow), DARK, 0.6 * tips)


def pale(p, c):
    """Raw; light enough to take any colour."""
    blush = smooth_step(0.5 + 0.4 * np.sin(p[:, 0] * 46 + 2) * np.sin(p[:, 1] * 40 + 1) - p[:, 2] * 6)
    return mix("#FFE0C2", "#F5B592", blush)


def bones():
    return [
        pebble((-0.16 + 0.004 * k, y * (0.04 + 0.0085 * k), 0.0575 - 0.005 * k), 0.0115, "#FFF6E2", 0, finish="gloss")
        for y in (1, -1)
        for k in (0, 1)
    ]


def on_breast(along, high, clay, lift=0.0):
    """Points on its skin: so far along, so many degrees above the child's side."""
    a = np.radians(high)
    points = np.column_stack([along, -0.08 * np.cos(a), 0.08 * np.sin(a)])
    points = settle(points, clay, 6)
    return points + lift * slope_of(points, clay)


def slice_of_duck(along, high, clay):
    """Skin above, meat below and round it, as it grew; answers it lying flat, and where it belongs."""
    rings = [(0, 0.003), (0.84, 0.002), (0.89, 0.0006), (1, -0.0035), (0.88, -0.008)]
    points, faces, around = [], [], 10
    for r, lift in rings:
        a = np.linspace(0, 2 * np.pi, around, endpoint=False)
        x = along + SLICE[0] * r * np.cos(a)
        y = high + math.degrees(SLICE[1] / 0.076) * r * np.sin(a)
        points.append(on_breast(x, y, clay, lift)[: None if r else 1])
    starts = np.cumsum([0] + [len(p) for p in points])
    for i in range(around):
        j = (i + 1) % around
        faces.append([0, 1 + i, 1 + j])
        for r in range(1, len(rings) - 1):
            a, b = starts[r], starts[r + 1]
            faces.append([a + i, b + i, b + j, a + j])
    faces.append([int(starts[-2]) + i for i in range(around)][::-1])
    colours = np.vstack([np.tile(rgb(c), (len(p), 1)) for c, p in zip((ROAST, ROAST, "#FFE2B4", MEAT, MEAT), points)])
    points = np.vstack(points)
    skin = starts[2]
    colours[:skin] = mix(roasted(points[:skin], None), ROAST, 0.4)
    middle = on_breast(np.array([along]), np.array([high]), clay)
    up = slope_of(middle, clay)[0]
    ahead = np.array((1.0, 0, 0)) - up * up[0]
    ahead /= np.linalg.norm(ahead)
    axes = np.column_stack([ahead, np.cross(up, ahead), up])
    from mathutils import Matrix

    turn = [math.degrees(a) for a in Matrix(axes.tolist()).to_euler()]
    return Piece((points - middle) @ axes, faces, colours, "gloss"), middle[0], turn


def duck(s):
    """Roasted, to be carved. `duck_slice_0` to `_9` are hidden in its skin, which sinks by the shapes `carved_0` to `_9`;
    then the meat below is seen."""
    clay = breast()
    skin = mould(clay.tint(roasted), 0.0155, "gloss", budget=1050)
    normals = slope_of(skin.points, clay)
    high = np.degrees(np.arctan2(skin.points[:, 2], -skin.points[:, 1]))
    spots = [(x, a) for a in ROWS for x in COLUMNS]
    for i, (x, a) in enumerate(spots):
        far = np.hypot((skin.points[:, 0] - x) / SLICE[0], np.radians(high - a) * 0.076 / SLICE[1])
        sunk = 0.011 * smooth_step((1.16 - far) / 0.5)
        skin.keys[f"carved_{i}"] = skin.points - normals * sunk[:, None]
    s.add("duck", [skin, *limbs(roasted), *bones()], loose=True)
    grain = lambda p, c: mix(
        MEAT, "#E9B98A", smooth_step(0.5 + 0.6 * np.sin(p[:, 1] * 160 + p[:, 0] * 30) - p[:, 2] * 4)
    )
    s.add("duck_meat", [mould(clay.swell(-0.0045).tint(grain), 0.0135, "gloss", budget=400)], under="duck", loose=True)
    for i, (x, a) in enumerate(spots):
        piece, at, turn = slice_of_duck(x, a, clay)
        s.add(f"duck_slice_{i}", [piece], at, turn, loose=True)


def raw_duck(s):
    """Before it is brushed and roasted."""
    s.add("raw_duck", [mould(breast().tint(pale), 0.0135, "gloss", budget=1100), *limbs(pale)], loose=True)
    s.add("raw_duck_bones", bones(), under="raw_duck", loose=True)


def roasting_rack(s):
    """A duck lies on it, its middle at `roasting_rack_food`."""
    bars = [rod((-0.2, y, 0.022), (0.2, y, 0.022), 0.005, "#A9B9D6", "metal") for y in np.linspace(-0.1, 0.1, 7)]
    frame = [(x, y, 0.022) for x, y in round_rect(0.42, 0.23, 0.03, 3)]
    feet = [rod((x, y, 0), (x, y, 0.022), 0.007, "#8798B5", "metal") for x in (-0.18, 0.18) for y in (-0.1, 0.1)]
    s.add("roasting_rack", [*bars, sweep([*frame, frame[0]], 0.007, "#8798B5", 6, finish="metal"), *feet], loose=True)
    s.mark("roasting_rack_food", (0, 0, 0.095), under="roasting_rack")


def duck_plate(s):
    s.add(
        "duck_plate",
        [
            lathe(
                [
                    (0, 0),
                    (0.17, 0),
                    (0.19, 0.006),
                    (0.25, 0.022),
                    (0.256, 0.028),
                    (0.248, 0.031),
                    (0.2, 0.017),
                    (0.175, 0.012),
                    (0, 0.012),
                ],
                ["#FFFDF6"] * 3 + [TEAL] * 3 + ["#FFFDF6"] * 3,
                44,
                "gloss",
            )
        ],
        loose=True,
    )


def duck_stand(s):
    """A plate on a foot: the top is 0.155 high. Leaves and tomatoes lie behind, where a duck leaves room."""
    foot = [(0, 0), (0.1, 0), (0.105, 0.01), (0.05, 0.03), (0.034, 0.07), (0.04, 0.12), (0.09, 0.138), (0.2, 0.148)]
    top = [(0.232, 0.158), (0.236, 0.164), (0.228, 0.167), (0.213, 0.1628), (0.2125, 0.1627), (0.206, 0.1609)]
    top += [(0.2055, 0.1608), (0.19, 0.157), (0, 0.155)]
    white = "#FFFDF6"
    plate = lathe(foot + top, [TEAL] * 10 + [white, white, TEAL, TEAL, white, white, white], 44, "gloss")
    s.add("duck_stand", [plate, *garnish()], loose=True)


def garnish():
    """Curly leaves to both sides, little tomatoes on them."""
    out = []
    for k, (x, y, turn) in enumerate(
        ((0.135, 0.0, -20), (0.15, 0.07, 25), (0.1, 0.115, 60), (-0.15, 0.075, 155), (-0.1, 0.12, 120), (0.0, 0.14, 90))
    ):
        curl = [
            (0.052 * r * math.cos(a), 0.036 * r * math.sin(a), 0.004 + 0.016 * r * r + 0.006 * r * math.sin(5 * a + k))
            for r in (0.5, 1)
            for a in np.linspace(0, 2 * np.pi, 15, endpoint=False)
        ]
        faces = [[i, (i + 1) % 15, 15 + (i + 1) % 15, 15 + i][::-1] for i in range(15)] + [list(range(15))]
        leaf = Piece(np.array(curl), faces, GREEN, "soft")
        leaf.colours = mix(
            "#BFE27A", ("#5DB23C", "#78C64A")[k % 2], smooth_step(np.hypot(*leaf.points[:, :2].T) / 0.04)
        )
        out.append(leaf.moved((x, y, 0.156), (0, 0, turn)))
    for x, y in ((0.165, 0.045), (0.135, 0.085), (-0.135, 0.1)):
        out.append(pebble((x, y, 0.182), 0.0175, RED, 1, finish="gloss"))
    return out


FILES = {
    "duck": duck,
    "raw_duck": raw_duck,
    "roasting_rack": roasting_rack,
    "duck_plate": duck_plate,
    "duck_stand": duck_stand,
}
