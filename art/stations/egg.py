from kitchen import *


def station(s):
    here = counter_part(s, "egg", 4, ("#FFE3A8", "#FFEBC0", "#FFE7B4"), "#7CCBC3", columns=12)
    for stage, wide, x, cloth in (
        ("egg", 0.98, 0.06, "#FFF3DC"),
        ("stir", 1.2, -0.03, "#FFD98C"),
    ):  # there the bowl moves about
        s.mark("for_" + stage, under=here)
        s.add(
            "napkin_" + stage,
            [
                cookie(round_rect(wide, 0.66, 0.08, 8), 0.012, 0.005, "#FFC93D", "matte", 1),
                cookie(round_rect(wide - 0.08, 0.58, 0.06, 8), 0.004, 0.0015, cloth, "matte", 1).moved((0, 0, 0.012)),
            ],
            (x, 0.0, 0),
            under="for_" + stage,
            plain=True,
        )
    s.add("egg_bowl", mixing_bowl(), (0.1, 0.0, 0.016), size=PROP, under=here)
    s.add("egg_cup", egg_cup(), (-0.35, -0.05, 0), size=PROP, under=here)
    s.add("whisk", whisk(), (0.505, 0.12, 0.097), (0, 96.6, -106), PROP, under=here, loose=True)
    s.add("herbs_decor", herb_pot(TEAL), (-0.64, 0.48, 0), size=0.8, under=here)
    s.add("jar_decor", jar("#FFD968", CORAL), (0.6, 0.44, 0), size=0.8, under=here)
    s.mark("egg_place", (-0.35, -0.05, 0.042 * PROP), under=here)
    s.mark("egg_crack", (0.1, -0.07, 0.13), under=here)
    s.mark("egg_content", (0, 0, 0.026 * PROP), under="egg_bowl")
    s.mark("origin_egg", (-0.45 / KITCHEN, 2.4 / KITCHEN, -0.45 / KITCHEN), under=here)
    s.view("camera_egg", (0.02, -1.118, 0.935), (0.02, 0.0, 0.1), 31, under=here)
    s.view("camera_egg_close", (0.0, -0.93, 0.97), (0.0, 0.01, 0.115), 32, under=here)
    s.view("camera_stir", (0.02, -1.0, 1.07), (0.02, -0.03, 0.06), 36, under=here)
    s.view("camera_stir_close", (0.02, -0.65, 0.902), (0.02, 0.045, 0.12), 43, under=here)
