namespace Mirevo.Engine;

/// <summary>Copies whole pictures, through a material or as they are.</summary>
public static class Blit
{
    static readonly PropertyId _mainTexture = "_MainTex", _pass = "_Pass";
    static readonly DrawView _view = new();
    static readonly PropertyBlock _block = new();

    /// <summary>Draws a picture over all of a target. Both may be the same: then a copy is read.</summary>
    /// <param name="passNumber">For programs that hold several steps of one effect.</param>
    public static void Draw(Texture source, Target? destination, Material material, int passNumber = 0)
    {
        if (!Gpu.IsOpen || material == null || source == null)
            return;
        Target? copy = null;
        if (ReferenceEquals(source, destination))
        {
            copy = Target.Rent(source.Width, source.Height);
            destination.CopyTo(copy);
            source = copy;
        }
        Target.Use(destination);
        var (width, height) = destination == null ? (Screen.Width, Screen.Height) : (destination.Width, destination.Height);
        _view.Begin(null, width, height, Matrix4x4.Identity, Lighting.None);
        _block.Set(_mainTexture, source);
        _block.Set(_pass, passNumber);
        var program = _view.Use(material, _block);
        Gpu.Set(material.Shader.AddingPass == passNumber ? DrawState.Flat : DrawState.Copy);
        FullQuad.Draw(program);
        Target.Return(copy);
    }

    /// <summary>From now on only a part of targets changes, until this is called without one.</summary>
    /// <param name="pixels">From the lower left.</param>
    public static void Limit(Rect? pixels)
    {
        if (!Gpu.IsOpen)
            return;
        if (pixels is { } part)
            Gpu.Clip(part);
        else
            Gpu.Unclip();
    }

    /// <summary>A plain copy, stretched where sizes differ. The window can be read, too.</summary>
    public static void Copy(Target? source, Target? destination)
    {
        if (!Gpu.IsOpen || ReferenceEquals(source, destination))
            return;
        if (source != null)
            source.CopyTo(destination);
        else
        {
            CameraLoop.Draw(); // not every frame has a picture
            destination!.CopyFromScreen();
        }
    }
}
