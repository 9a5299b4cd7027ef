"""A steak: meat, and the fat around it. Raw in the kitchen, grilled in the finished dish."""
from kit import *

HALF = 0.026  # of its thickness
RAW, RAW_FAT = "#DF453C", "#FFEBD2"
BACK = math.radians(128)  # where its fat is widest

# Its outline, as degrees and radius: a broad end to the left, a waist, a round lobe to the right.
OUTLINE = [(0, 0.118), (25, 0.124), (50, 0.098), (80, 0.08), (110, 0.081), (140, 0.1), (165, 0.124), (185, 0.13)]
OUTLINE += [(210, 0.118), (240, 0.092), (270, 0.076), (300, 0.068), (322, 0.07), (342, 0.092)]

# From its middle to its edge, as shares of the way and of `HALF`: puffy meat, a groove, puffy fat.
GROOVE = 0.86
ARC = [(0, 1), (0.22, 1), (0.45, 1), (0.66, 0.97), (0.8, 0.9), (GROOVE, 0.8), (0.9, 0.84), (0.95, 0.72), (0.985, 0.4)]


def reach(a):
    """From its middle to its edge, in this direction."""
    around = [(d + turn, r) for turn in (-360, 0, 360) for d, r in OUTLINE]
    return np.interp(np.degrees(a) % 360, *curve(around, 600).T)


def rim(a):
    """How wide its fat is there."""
    return 0.0075 + 0.0125 * smooth_step(0.5 + 0.75 * np.cos(a - BACK))


def polar(x, y):
    return np.arctan2(y, x), np.hypot(x, y)


def height(x, y):
    """Of its upper side, over its middle."""
    a, r = polar(x, y)
    share, meat = r / reach(a), 1 - rim(a) / reach(a)
    share = np.where(share < meat, share / meat * GROOVE, 1 - (1 - share) / (1 - meat) * (1 - GROOVE))
    return HALF * np.interp(share, *np.transpose([*ARC, (1, 0)]))


def colour(piece, meat, fat):
    """In front one sees meat at its side, too."""
    a, r = polar(*piece.points.T[:2])
    piece.colours = (
        fat + (meat - fat) * np.maximum(smooth_step(0.5 + (reach(a) - r - rim(a)) / 0.004), lean(piece))[:, None]
    )


def lean(piece):
    """Where its side is meat: 0 to 1."""
    a, _ = polar(*piece.points.T[:2])
    return smooth_step(0.2 - 1.2 * np.cos(a - BACK)) * smooth_step((0.8 * HALF - np.abs(piece.points[:, 2])) / 0.008)


def lie_on_steak(pool):
    """A flat pool of sauce keeps away from the edge."""
    a, r = polar(*pool.points.T[:2])
    pool.points[:, :2] *= np.minimum(1, 0.9 * reach(a) / np.maximum(r, 1e-6))[:, None]
    pool.points[:, 2] += height(*pool.points.T[:2])


def steak_body(around=60):
    """White, and lying around its middle."""
    profile = [(r, -HALF * h) for r, h in ARC] + [(1, 0)] + [(r, HALF * h) for r, h in ARC[::-1]]
    piece = lathe(profile, "#FFFFFF", around, "gloss")
    a, r = polar(*piece.points.T[:2])
    meat = 1 - rim(a) / reach(a)
    r = reach(a) * np.where(r < GROOVE, r / GROOVE * meat, 1 - (1 - r) / (1 - GROOVE) * (1 - meat))
    piece.points[:, :2] = np.column_stack([r * np.cos(a), r * np.sin(a)])
    return piece
