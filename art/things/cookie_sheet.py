from food import *


def cookie_sheet():
    """The mat from under the piping bag, as large as the oven's tray; its rings show where the cookies lie."""
    return [
        cookie(round_rect(0.62, 0.4, 0.03, 5), 0.006, 0.0025, "#1F9690", "matte", 2),
        *[
            sweep(
                [(x + 0.067 * math.cos(a), y + 0.067 * math.sin(a), 0.006) for a in np.linspace(0, 2 * math.pi, 25)],
                0.0035,
                "#A6EBE2",
                3,
                finish="matte",
            )
            for x in (-0.2175, -0.0725, 0.0725, 0.2175)
            for y in (-0.0825, 0.0825)
        ],
    ]


FILES = {"cookie_sheet": Whole(cookie_sheet)}
