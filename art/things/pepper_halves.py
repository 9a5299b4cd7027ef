from food import *

GREENS, REDS = ("#43992F", "#7ACB48", "#D9EFA6"), ("#D62F1E", "#FF5A3A", "#FFB79A")


def shell(side, tones, rows=15, columns=15, thick=0.014):
    """Half a bell pepper, hollow. Closed skin."""
    dark, light, inner = tones
    points, colours = [], []
    for hollow in (0, 1):
        for i, up in enumerate(np.linspace(-math.pi / 2, math.pi / 2, rows)):
            for a in np.linspace(-math.pi / 2, math.pi / 2, columns):
                end = i in (0, rows - 1)
                r = 0 if end else 0.088 * math.cos(up) * (1 + 0.085 * math.cos(4 * a) * (1 - 0.35 * (up < 0)))
                z = 0.098 * math.sin(up) - 0.026 * math.exp(-((r / 0.035) ** 2)) * np.sign(up)
                if hollow:
                    r, z = max(r - thick, 0), z - thick * math.copysign(1, up) * smooth_step(
                        abs(math.sin(up)) * 2 - 0.6
                    )
                r *= 1 - 0.16 * float(smooth_step(-z / 0.1))
                points.append((side * r * math.cos(a), r * math.sin(a), z + 0.092))
                colours.append(
                    rgb(inner) if hollow else mix(dark, light, float(smooth_step(0.5 + 0.6 * math.cos(4 * a))))
                )
    n, layer = columns, rows * columns
    faces = []
    for k in range(rows - 1):
        for i in range(n - 1):
            outer = [k * n + i, k * n + i + 1, (k + 1) * n + i + 1, (k + 1) * n + i]
            faces += [outer, [layer + p for p in outer[::-1]]]
        for i, way in ((0, 1), (n - 1, -1)):
            rim = [k * n + i, (k + 1) * n + i, layer + (k + 1) * n + i, layer + k * n + i]
            faces.append(rim[::way])
    faces = [f if side > 0 else f[::-1] for f in faces]
    return welded(Piece(points, faces, np.array(colours), "gloss"))


def welded(piece):
    """Points at one place become one; faces that have lost a side are mended or go."""
    place, number = {}, []
    for p in piece.points:
        number.append(place.setdefault(tuple(np.round(p, 6)), len(place)))
    first = [number.index(i) for i in range(len(place))]
    faces = [list(dict.fromkeys(number[i] for i in face)) for face in piece.faces]
    return Piece(piece.points[first], [f for f in faces if len(f) > 2], piece.colours[first], piece.finish)


def core():
    """Its stalk, the white heart and many seeds."""
    pieces = [
        sweep(
            [(0, 0, 0.145), (0.004, 0, 0.182), (0.022, 0, 0.214)],
            [0.018, 0.0125, 0.0145],
            "#3F8A2E",
            8,
            smooth=6,
            finish="matte",
        ),
        lathe(
            [(0, 0.07), (0.018, 0.078), (0.03, 0.105), (0.026, 0.135), (0.03, 0.146), (0, 0.15)], "#F3FADB", 14, "gloss"
        ),
    ]
    rng = np.random.default_rng(1)
    for k in range(16):
        a, z = k * 2.4, 0.082 + 0.05 * rng.uniform()
        pieces.append(
            pebble(
                (0.029 * math.cos(a), 0.029 * math.sin(a), z),
                (0.0078, 0.0078, 0.004),
                "#FFE9AE",
                0,
                (0, 70, math.degrees(a)),
                "gloss",
            )
        )
    return pieces


def inside(name, tones):
    return lambda: picture(name, 128, layers(tones[2], lambda lay, x, y, r, a: lay(tones[1], (r - 0.7) * 6)))


def halves(name, tones, has_core):
    def make(s):
        for i in (0, 1):
            s.add(f"{name}_half_{i}", [shell(1, tones)], turn=(0, 0, 180 * i), loose=True)
        if has_core:
            s.add(f"{name}_core", core(), loose=True)
        for i in (0, 1):
            card = picture_card(f"{name}_half_{i}_inside", inside(f"{name}_half_{i}_inside", tones)())
            s.things[card.name] = card

    return make


FILES = {"green_pepper": halves("green_pepper", GREENS, True), "red_pepper": halves("red_pepper", REDS, False)}

# halves for the pieces that later stages get
CUT = {
    f"{name}_half": Whole(lambda tones=tones: [shell(1, tones)], inside=[inside(f"{name}_half_inside", tones)])
    for name, tones in (("green_pepper", GREENS), ("red_pepper", REDS))
}
