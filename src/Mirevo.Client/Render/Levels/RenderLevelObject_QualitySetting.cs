namespace Mirevo.Client.Render;

/// <summary>Tells the engine how rich the picture is to be.</summary>
public class RenderLevelObject_QualitySetting : RenderLevelObject
{
    int _bias;

    /// <param name="bias">5 in battles, else 0.</param>
    public void SetSettingBias(int bias)
    {
        _bias = bias;
        Refresh();
    }

    protected override void OnRenderLevelChanged() => Refresh();

    void Refresh() => Quality.Index = _bias + CurLevel switch
    {
        RenderLevel.Low => 1,
        RenderLevel.Middle => 2,
        RenderLevel.High => 3,
        RenderLevel.VeryHigh => 4,
        _ => 0,
    };
}
