from food import *

ROAST, DARK, LIGHT, MEAT = "#B4501F", "#8E3615", "#E08A3C", "#F3D3AC"
SLICES = 10
PLACES = [
    (-12, 1),
    (-12, -1),
    (38, 1),
    (38, -1),
    (69, 1),
    (69, -1),
    (83, 0.2),
    (83, -1),
    (122, 1),
    (122, -1),
]  # how far below its front, and on which side


def skin(p, c):
    shade = smooth_step(0.5 + 0.35 * np.sin(p[:, 0] * 40 + 2) * np.sin(p[:, 1] * 36) + (p[:, 2] - 0.0) * 3)
    return mix(ROAST, LIGHT, shade * 0.8)


def whole_duck(skin):
    """It lies along x, its middle in the pivot."""
    body = ball((0, 0, 0), (0.125, 0.083, 0.08), ROAST).join(ball((-0.06, 0, 0.012), (0.07, 0.07, 0.068), ROAST), 0.03)
    body = body.join(stick((0.1, 0, 0.01), (0.152, 0, 0.035), 0.026, 0.02, ROAST), 0.03)
    for y in (1, -1):
        body = body.join(stick((-0.085, 0.052 * y, -0.01), (-0.145, 0.042 * y, 0.004), 0.028, 0.015, ROAST), 0.018)
    return [mould(body.tint(skin), 0.0125, "gloss", budget=1500)]


def bones():
    return [pebble((-0.158, y * 0.042, 0.006), 0.0135, "#FFF6E2", 1, finish="gloss") for y in (1, -1)]


def duck(s):
    """Roasted. `duck_slice_0` to `_9` sit on its skin in the order of the carving."""
    s.add("duck", whole_duck(skin) + bones(), loose=True)
    for i, (below, side) in enumerate(PLACES):
        flat = pebble((0, 0, 0), (0.042, 0.029, 0.0095), ROAST, 1, finish="gloss")
        flat.colours = mix(MEAT, "#A9461A", smooth_step(flat.points[:, 2] / 0.006 + 0.5))
        a = math.radians(below)
        out = np.array((0, math.cos(a), -math.sin(a)))  # the child sees its back in Blender
        s.add(f"duck_slice_{i}", [flat.moved(turn=(-90 - below, 0, 0))], out * 0.081 + [-0.04 * side, 0, 0], loose=True)


def raw_duck(s):
    """Before it is brushed and roasted: pale, so that it takes any colour."""
    pale = lambda p, c: mix("#F3C9A6", "#FFE9D2", smooth_step(0.5 + p[:, 2] * 8))
    s.add("raw_duck", whole_duck(pale), loose=True)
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
    """A plate on a foot: the top is 0.155 high."""
    foot = [(0, 0), (0.1, 0), (0.105, 0.01), (0.05, 0.03), (0.034, 0.07), (0.04, 0.12), (0.09, 0.138), (0.2, 0.148)]
    top = [(0.232, 0.158), (0.236, 0.164), (0.228, 0.167), (0.19, 0.157), (0, 0.155)]
    s.add("duck_stand", [lathe(foot + top, [TEAL] * 10 + ["#FFFDF6"] * 3, 40, "gloss")], loose=True)


FILES = {
    "duck": duck,
    "raw_duck": raw_duck,
    "roasting_rack": roasting_rack,
    "duck_plate": duck_plate,
    "duck_stand": duck_stand,
}
