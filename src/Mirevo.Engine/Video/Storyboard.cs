namespace Mirevo.Engine;

/// <summary>A film of moving pictures, texts and sounds. Everything is measured in units of a picture of 1334 x 750.</summary>
public sealed class Storyboard(string name, float length) : EngineObject
{
    public const int Width = 1334, Height = 750;

    public override string Name { get; set; } = name;

    /// <summary>In seconds.</summary>
    public float Length => length;

    public Color Back { get; internal set; } = Color.Black;

    /// <summary>Later ones lie above earlier ones.</summary>
    public List<StoryLayer> Layers { get; } = [];

    public List<StoryCaption> Captions { get; } = [];
    public List<StorySound> Sounds { get; } = [];

    /// <summary>What is said at a moment; null when nothing is.</summary>
    public StoryCaption? CaptionAt(float time)
    {
        foreach (var caption in Captions)
            if (time >= caption.Time && time < caption.Time + caption.Length)
                return caption;
        return null;
    }
}
