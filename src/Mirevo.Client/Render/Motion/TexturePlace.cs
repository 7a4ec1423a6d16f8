namespace Mirevo.Client.Render;

/// <summary>Which part of its textures a renderer or a material shows: repeats in X and Y, shift in Z and W.</summary>
static class TexturePlace
{
    static readonly PropertyId main = "_MainTex_ST", alpha = "_AlphaTex_ST";
    static readonly PropertyBlock block = new();

    /// <summary>For one renderer. Others with the same material stay as they are.</summary>
    public static void Set(Renderer renderer, Vector4 place)
    {
        renderer.GetBlock(block);
        block.Set(main, place);
        if (renderer.SharedMaterial?.Has(alpha) == true) block.Set(alpha, place);
        renderer.SetBlock(block);
    }

    /// <summary>For all who use the material.</summary>
    public static void Set(Material material, Vector4 place)
    {
        material.Set(main, place);
        if (material.Has(alpha)) material.Set(alpha, place);
    }

    public static Vector4 Of(Material material) => material.GetVector(main);

    /// <summary>A picture of a texture that holds a grid of them, counted from the top left.</summary>
    public static Vector4 Tile(int columns, int rows, int tile)
    {
        (columns, rows) = (Math.Max(1, columns), Math.Max(1, rows));
        return new Vector4(1f / columns, 1f / rows, (float)(tile % columns) / columns, (rows - 1 - tile / columns) / (float)rows);
    }
}
