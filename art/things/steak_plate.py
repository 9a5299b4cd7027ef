"""The steak's plate and what lies on it, each thing in its place."""
from food import *
from beef import height, lie_on_steak
from things.bottles import pouring

STEAK = (-0.03, 0.045, 0.038)


def sauce():
    """Lies over the steak."""
    piece = puddle(0.066, ["#5E2A18", "#6E341E", "#7A3D22", "#7A3D22", "#7A3D22"], (4, 0.13), 0.007, 34, seed=1.0)
    piece.points[:, 0] *= 1.2
    lie_on_steak(piece)
    corns = []
    for k in range(9):
        far, a = 0.05 * math.sqrt((k + 0.5) / 9), k * 2.4
        x, y = 1.2 * far * math.cos(a), far * math.sin(a)
        corns.append(pebble((x, y, 0.007 + height(x, y)), 0.0042, ("#2E1A17", "#4A2A1E")[k % 2], 0, finish="gloss"))
    return [piece, *corns]


def broccoli():
    heads = [
        (0, 0, 0.046, 0.026),
        (0.022, 0.01, 0.038, 0.021),
        (-0.02, 0.012, 0.038, 0.021),
        (0.002, -0.02, 0.038, 0.021),
    ]
    out = [sweep([(0, 0, 0.006), (0, 0, 0.034)], [0.012, 0.017], "#A9D86A", 8)]
    for k, (x, y, z, size) in enumerate(heads):
        out.append(pebble((x, y, z), (size, size, size * 0.85), ("#4FA83A", "#5DB843", "#469632", "#6CC24A")[k], 1))
    return out


def steak_plate(s):
    s.add("steak_plate", dish(0.22, "#46536B", "#78BEDC", around=40), loose=True)
    s.mark("steak_place", STEAK, under="steak_plate")
    s.add("steak_sauce", moved(sauce(), size=1.18), np.add(STEAK, (-0.005, 0, 0.0)), under="steak_plate", loose=True)
    for i, (x, y, turn) in enumerate(((-0.105, -0.085, 30), (-0.055, -0.115, 75))):
        wedge_ = wedge(0.04, "#F5361F", "#FF7E50").moved((0, 0, -0.02), (150, 0, 0)).moved((0, 0, 0.02))
        s.add(f"steak_tomato_{i}", [wedge_], (x, y, 0.016), (0, 0, turn), under="steak_plate", loose=True)
    rounds = [
        lathe(
            [(0, 0), (0.025, 0), (0.027, 0.006), (0.025, 0.014), (0, 0.014)], ["#FF8A2B"] * 4 + ["#FFB65A"], 16, "gloss"
        ).moved((0.024 * k - 0.024, 0.006 * k, 0.005 * k), (14 * k, 0, 0))
        for k in range(3)
    ]
    s.add("steak_carrot", rounds, (0.005, -0.132, 0.014), under="steak_plate", loose=True)
    s.add("steak_broccoli", moved(broccoli(), size=0.9), (0.136, 0.01, 0.016), under="steak_plate", loose=True)
    s.mark("steak_egg", (0.085, -0.07, 0.02), under="steak_plate")


def pepper_sauce(s):
    corns = [
        pebble((x, -0.087, z), 0.011, "#3A241C", 1)
        for x, z in ((-0.016, 0.13), (0.014, 0.135), (0.0, 0.108), (-0.02, 0.1), (0.02, 0.1))
    ]
    pouring(s, "pepper_sauce", "#6E341E", SUN, corns, ["#7A3D22", "#5E2A18"], ("#5E2A18", "#7A3D22"))


FILES = {"steak_plate": steak_plate, "pepper_sauce": pepper_sauce}
