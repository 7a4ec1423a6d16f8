namespace Mirevo.Client.Render;

/// <summary>Tells the engine how rich the picture is to be.</summary>
public class RenderLevelObject_QualitySetting : RenderLevelObject
{
    /// <summary>The engine's levels for battles come after those for the lobby.</summary>
    public const int BattleBias = 5;

    int _bias;

    /// <param name="bias"><see cref="BattleBias"/> in battles, else 0.</param>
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
