namespace Mirevo.Client.Render;

/// <summary>Plays the pictures that a texture holds in a grid.</summary>
/// <inheritdoc/>
public class SharedTextureAnimation : SharedMotion
{
    /// <summary>Columns and rows.</summary>
    public int TileX = 1, TileY = 1;

    /// <summary>Seconds for all pictures; 0 shows only the first.</summary>
    public float AnimTime = 1;

    protected override Vector4 PlaceAt(double seconds, Vector4 before)
    {
        var passed = AnimTime > 0 ? seconds / AnimTime : 0;
        return TexturePlace.Tile(TileX, TileY, (int)((passed - Math.Floor(passed)) * TileX * TileY));
    }
}
