namespace Mirevo.Client.Render;

/// <summary>Shows the picture of its camera through a material.</summary>
public class OutLine : Component, IImageEffect
{
    /// <summary>None changes nothing.</summary>
    [Optional] public Material? WhiteMaker;

    public void Render(Target source, Target? destination)
    {
        if (WhiteMaker is { IsDestroyed: false } material)
            Blit.Draw(source, destination, material);
        else
            Blit.Copy(source, destination);
    }
}
