namespace Mirevo.Engine;

/// <summary>An effect, ready to be played in one tone.</summary>
public sealed class FxRecipe(string name, FxTone tone)
{
    public string Name => name;
    public FxTone Tone => tone;

    /// <summary>Over when this has passed and nothing lives any more.</summary>
    public float Time { get; internal set; } = 1;

    /// <summary>Begins anew every <see cref="Time"/> until it is stopped.</summary>
    public bool Loops { get; internal set; }

    /// <summary>In which what stays fades after the stop.</summary>
    public float FadeOut { get; internal set; } = .25f;

    /// <summary>Lies in the plane of its window.</summary>
    public bool IsInWindow { get; internal set; }

    /// <summary>Without most of its decoration, and so is what it plays.</summary>
    public bool IsLight { get; internal set; }

    /// <summary>Socket of a figure that it belongs on.</summary>
    public string Socket { get; internal set; } = "root";

    /// <summary>Folder of its template.</summary>
    public string Folder { get => field ?? (IsInWindow ? "UI" : "Common"); internal set; }

    /// <summary>"race", "rank", "synergy" or "streak" when there is one template for each of them.</summary>
    public string Each { get; internal set; } = "";

    /// <summary>Further names of the same effect.</summary>
    public IReadOnlyList<string> Aliases { get; internal set; } = [];

    public FxItem[] Items { get; internal set; } = [];

    /// <summary>Until the first particle is born, in seconds.</summary>
    public float Delay => Items.Length == 0 ? 0 : Items.Min(static item => item.At);

    /// <summary>The longest that a particle lives, in seconds.</summary>
    public float Lifetime => Items.Length == 0 ? 0 : Items.Max(static item => item.Life.Y);
}
