namespace Engine;

/// <summary>Many small pictures that fly: steam, crumbs, sparkles. The same seed gives the same picture.</summary>
public sealed class Particles : Component
{
    public Image? Picture { get; set; }
    public string Look { get; set; } = "picture";            // or "bright"
    public float Rate { get; set; } = 20;                    // a second
    public int Burst { get; set; }                           // at once, when it starts
    public float Duration { get; set; } = 1;                 // of emitting, unless it loops
    public bool Loops { get; set; } = true;
    public (float Low, float High) Life { get; set; } = (0.5f, 1);
    public (float Low, float High) Speed { get; set; } = (0.1f, 0.2f);
    public (float Low, float High) Size { get; set; } = (0.02f, 0.04f);
    public (float Low, float High) Spin { get; set; }        // degrees a second
    public Curve SizeOverLife { get; set; } = Curve.Linear(1, 1);
    public Colour From { get; set; } = Colour.White;
    public Colour To { get; set; } = Colour.Clear;
    public Vector3 Source { get; set; }                      // half the size of the box they come from
    public float Spread { get; set; } = 25;                  // degrees around the object's +y
    public Vector3 Pull { get; set; }                        // acceleration in the world
    public float Drag { get; set; }
    public int Most { get; set; } = 200;
    public bool StartsAlone { get; set; } = true;            // whenever it is switched on
    public int? Seed { get; set; }

    public bool IsEmitting { get; set; }
    public bool IsPlaying => throw new NotImplementedException();
    public void Play(bool withBelow = true) => throw new NotImplementedException();

    /// <summary>Emits no more; what flies flies on.</summary>
    public void Stop(bool withBelow = true) => throw new NotImplementedException();
    public void Clear(bool withBelow = true) => throw new NotImplementedException();
    public void HoldAt(float time) => throw new NotImplementedException();
}

/// <summary>A ribbon that follows its object.</summary>
public sealed class Trail : Component
{
    public float Seconds { get; set; } = 0.3f;
    public float Width { get; set; } = 0.02f;
    public Colour From { get; set; } = Colour.White;
    public Colour To { get; set; } = Colour.Clear;
    public bool IsEmitting { get; set; } = true;
    public void Clear() => throw new NotImplementedException();
}
