#!/usr/bin/python3
"""Writes what follows from the tables: the names that the game's code uses (Sfx.cs, Lines.cs), KEYS.md and the subtitles."""
import os, re, struct, sys

sys.dont_write_bytecode = True
import tables


def seconds(path):
    """length of an Ogg Vorbis file: the position of its last page"""
    if not os.path.exists(path):
        return None
    b = open(path, "rb").read()
    rate = struct.unpack_from("<I", b, b.index(b"\x01vorbis") + 12)[0]
    return struct.unpack_from("<q", b, b.rindex(b"OggS") + 6)[0] / rate


def show(paths, most):
    s = [x for x in map(seconds, paths) if x]
    return f"{max(s):.1f}" if s else f"≤ {most:g}"


out = [
    """# Every sound and when it is heard

Made by `keys.py` from `effects.tsv` and `lines.tsv`; don't edit it here.

- In the code an effect is `Sfx.NAME`, a line `Lines.NAME`.
- Effects: "audio/sfx/KEY" is `resources/sound/sfx/KEY.ogg`. With several takes there are also `KEY~2.ogg`, `KEY~3.ogg`: play any one.
- Lines: "audio/voice/$/KEY" is `resources/sound/voice/en/KEY.ogg` and `voice/zh/KEY.ogg`; tips for downloads lie in `resources/DownloadTipSound/`. All last less than 3 s.
- Everything is made to be played at volume 1.
"""
]
out += ["# Music\n", "| file in `resources/sound/music/` | what | s |", "| --- | --- | --- |"]
out += [f"| `{n}.ogg`, looped | {w} | {show([f'{tables.OUT}/music/{n}.ogg'], 60)} |" for n, w in tables.MUSIC.items()]
out += ["\n# Effects"]
for e in tables.effects(True):
    if isinstance(e, str):
        out += [f"\n**{e}**\n", "| key | name | heard when | s | takes |", "| --- | --- | --- | --- | --- |"]
    else:
        out += [
            f"| {e.key} | {e.name} | {e.heard} | {show(tables.files(e), e.most)}{' loop' if e.kind.startswith(('loop', 'flow')) else ''} | {e.takes if e.takes > 1 else ''} |"
        ]
out += ["\n# Lines"]
for l in tables.lines(True):
    if isinstance(l, str):
        out += [
            f"\n**{l}**\n",
            "| key | name | said when | English | Chinese | by | s en, zh |",
            "| --- | --- | --- | --- | --- | --- | --- |",
        ]
    else:
        out += [
            f"| {l.key} | {l.name} | {l.heard} | {l.en} | {l.zh} | {l.who} | {', '.join(show([tables.spoken(g, l)], 3) for g in ('en', 'zh'))} |"
        ]
open(f"{tables.HERE}/KEYS.md", "w", encoding="utf8").write("\n".join(out) + "\n")

# subtitles, for whoever wants to read what is said
subtitles = [f"{l.key}\t{l.en} {l.zh}" for l in tables.lines()]
open(f"{tables.OUT}/../audiomaster-subtitles.txt", "w", encoding="utf8").write("\n".join(subtitles) + "\n")


def names(file, summary, table, value, says):
    """a constant for each row, so that the compiler finds a wrong key; a row named "-" is played by its file alone"""
    rows = [x for x in table if not isinstance(x, str)]
    taken = [x.name for x in rows if x.name != "-"]
    wrong = [n for n in dict.fromkeys(taken) if taken.count(n) > 1 or not re.fullmatch("[A-Z][A-Za-z0-9]*", n)]
    if wrong:
        sys.exit(f"{file} needs words like KnifeCuts, each only once, not: {', '.join(wrong)}")
    out = [
        "namespace Kitchen.Foundation.Sound;",
        "",
        f"/// <summary>{summary}</summary>",
        f"public static class {file}",
        "{",
    ]
    heading = []
    for x in table:
        if isinstance(x, str):
            heading = [""] * (out[-1] != "{") + [f"    // ---- {x}", ""]
        elif x.name != "-":
            out += heading
            heading = []
            out += [f'    public const string {x.name} = "{value}{x.key}"; // {says(x)}']
    open(f"{tables.CODE}/{file}.cs", "w", encoding="utf8").write("\n".join(out) + "\n}\n")


names(
    "Sfx",
    "Every effect, for `AudioManager.Play` or a `SoundSource`. Made by `sound/make` from `sound/effects.tsv`.",
    tables.effects(True),
    "audio/sfx/",
    lambda e: e.heard,
)
names(
    "Lines",
    "Every spoken line, for `Sounds.Say`. Made by `sound/make` from `sound/lines.tsv`.",
    tables.lines(True),
    "",
    lambda l: f"{l.en} ({l.heard})",
)
