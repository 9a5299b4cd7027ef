from food import *
from things.pepper import BELL, bulging, pepper_top

GREENS, REDS = ("#2F8427", "#6CC63E", "#D9EFA6"), ("#BC2014", "#FF4A2E", "#FFB79A")


def shell(side, tones, columns=17, thick=0.013, turns=(-90, 90)):
    """Half a bell pepper, or what lies between other angles, hollow. Closed skin."""
    dark, light, inner = tones
    outline = np.array(BELL)
    ahead = np.gradient(outline, axis=0)
    inwards = np.column_stack([-ahead[:, 1], ahead[:, 0]]) / np.linalg.norm(ahead, axis=1, keepdims=True)
    hollow = outline + thick * inwards
    hollow[:, 0] = np.maximum(hollow[:, 0], 0)
    hollow[[0, -1], 0] = 0
    turns, rows = np.radians(np.linspace(*turns, columns)), len(BELL)
    points, colours = [], []
    for profile in (outline, hollow):
        layer = np.array([(r * math.cos(a), r * math.sin(a), z) for r, z in profile for a in turns])
        layer, tone = bulging(layer, (dark, light))
        points.append(layer * [side, 1, 1])
        colours.append(tone if profile is outline else np.broadcast_to(rgb(inner), layer.shape))
    points, colours = np.vstack(points), np.vstack(colours)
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
    return welded(Piece(points, faces, colours, "gloss"))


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
            [(0, 0, 0.15), (0.004, 0, 0.194), (0.024, 0, 0.23)],
            [0.021, 0.0135, 0.0165],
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
        else:
            s.add(f"{name}_stalk", pepper_top(), loose=True)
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
