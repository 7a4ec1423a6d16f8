namespace Mirevo.ContentBuilder;

/// <summary>A sound or instrument: layers that sound together.</summary>
public sealed class SoundRecipe(SoundLine head)
{
    public string Name { get; } = head.Name;
    public SoundLine Head => head;
    public List<SoundLine> Layers { get; } = [];

    /// <summary>How many different forms the game chooses from.</summary>
    public int Variations => Math.Max(1, (int)head.Value("vary", 1));
}
