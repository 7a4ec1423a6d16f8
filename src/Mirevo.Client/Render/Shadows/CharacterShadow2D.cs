namespace Mirevo.Client.Render;

/// <summary>A painted shadow, which only takes the colour of the light's shadows.</summary>
public class CharacterShadow2D : Shadow2D
{
    public SpriteRenderer Sprite;

    public override void UpdateShadow(Light2D light) => Sprite.Color = light.ShadowColor;
}
