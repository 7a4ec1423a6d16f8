namespace Mirevo.Client.Render;

/// <summary>A picture of light that was worked out beforehand.</summary>
[Authored]
public class LightMapInfo
{
    public Texture Color;
}
