from food import *
from menu import MangGuoMuSi


def sponge_tin(s):
    """A round tin; its batter rises as it is poured, and becomes a sponge."""
    tin = lathe(
        [
            (0, 0),
            (0.128, 0),
            (0.134, 0.008),
            (0.137, 0.048),
            (0.143, 0.052),
            (0.139, 0.057),
            (0.13, 0.05),
            (0.126, 0.01),
        ]
        + [(0, 0.006)],
        [CORAL] * 6 + ["#B5402E"] * 3,
        44,
        "metal",
    )
    s.add("sponge_tin", [tin], loose=True)
    surface = lathe([(0.127, 0), (0.09, 0.0025), (0, 0.003)], ["#F9D878", "#FFE79A", "#FFE79A"], 36, "gloss")
    s.add("sponge_batter", [surface], (0, 0, 0.001), under="sponge_tin", loose=True)
    s.mark("sponge_batter_full", (0, 0, 0.035), under="sponge_tin")
    cake = lathe(
        [(0, 0), (0.124, 0), (0.126, 0.05), (0.122, 0.066), (0.11, 0.075), (0.08, 0.081), (0.04, 0.084), (0, 0.085)],
        ["#F2C875"] * 3 + ["#F9D88C"] * 2 + ["#FFE3A0"] * 3,
        44,
        "soft",
    )
    s.add("sponge", [cake], (0, 0, 0.006), under="sponge_tin", loose=True)


def batter_bowl(s):
    """Tips to the left and pours. Inside it is a part of a ball, so what is in there stays round however it leans."""
    inside = [(0.084 * math.cos(a), 0.09 - 0.084 * math.sin(a)) for a in np.radians((11, 25, 40, 55, 72, 90))]
    shell = lathe(
        [
            (0, 0),
            (0.04, 0),
            (0.045, 0.008),
            (0.078, 0.035),
            (0.092, 0.075),
            (0.097, 0.082),
            (0.09, 0.086),
        ]
        + inside,
        [TEAL] * 5 + ["#5CCFC4"] * 2 + ["#FFFDF6"] * 6,
        36,
        "gloss",
    )
    s.add("batter_bowl", [shell], loose=True)
    batter = lathe([(0.079, 0), (0.074, 0.002), (0, 0.002)], "#F9DC98", 30, "gloss")
    s.add("batter_bowl_batter", [batter], (0, 0, 0.062), under="batter_bowl", loose=True)
    s.mark("batter_bowl_lip", (0.094, 0, 0.083), under="batter_bowl")


def batter_tongue(s):
    """Runs over the bowl's lip while it pours."""
    way = [(0.06, 0, 0.07), (0.077, 0, 0.085), (0.092, 0, 0.092), (0.103, 0, 0.084)]
    s.add(
        "batter_tongue", [sweep(way, [0.02, 0.021, 0.018, 0.014], "#F9DC98", 8, smooth=9, finish="gloss")], loose=True
    )


def mousse_cake(s):
    """In its ring, as it goes into the cold: still soft and wet on top. The cake is the one that is served."""
    ring_ = lathe(
        [(0.129, 0), (0.135, 0), (0.135, 0.112), (0.132, 0.116), (0.129, 0.112), (0.129, 0)], "#A9B9D6", 48, "metal"
    )
    ring_.faces = [f for f in ring_.faces if len(f) < 5]  # open below, too: it is lifted over the cake
    s.add("mousse_ring", [ring_], loose=True)
    (cake, _), *_ = MangGuoMuSi()[1]
    s.add("mousse_cake", cake, loose=True)
    wet = lathe([(0.128, 0), (0.1, 0.002), (0, 0.002)], ["#FFC23A", "#FFB01C", "#FFB01C"], 36, "gloss")
    s.add("mousse_liquid", [wet], (0, 0, 0.1), loose=True)


FILES = {
    "sponge_tin": sponge_tin,
    "batter_bowl": batter_bowl,
    "batter_tongue": batter_tongue,
    "mousse_cake": mousse_cake,
}
