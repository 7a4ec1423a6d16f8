namespace Mirevo.Engine;

/// <summary>A white spot that fades towards its rim: light of a lamp, shadow under a figure.</summary>
static class SoftDisc
{
    const int Side = 64;
    static Texture? _texture;

    public static Texture Texture => _texture ??= new Texture(Paint(), "soft disc");

    static Picture Paint()
    {
        var picture = new Picture(Side, Side);
        for (var y = 0; y < Side; y++)
        for (var x = 0; x < Side; x++)
        {
            var distance = new Vector2(x + .5f - Side / 2f, y + .5f - Side / 2f).Length() / (Side / 2f - 1);
            var strength = (byte)(255 * Math.Clamp(1 - distance, 0, 1));
            picture[x, y] = new ByteColor(strength, strength, strength, strength);
        }
        return picture;
    }
}
