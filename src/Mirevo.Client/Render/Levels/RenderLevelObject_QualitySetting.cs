namespace Mirevo.Client.Render;

/// <summary>Fineness of figures, shadows and edges.</summary>
public class RenderLevelObject_QualitySetting : RenderLevelObject
{
    /// <summary>The engine's levels for battles come after those for the lobby.</summary>
    public const int BattleBias = 5;

    int _bias;

    public void SetSettingBias(int bias)
    {
        _bias = bias;
        OnRenderLevelChanged();
    }

    protected override void OnRenderLevelChanged() => Quality.Index = (CurLevel == RenderLevel.Unknown ? 0 : (int)CurLevel + 1) + _bias;
}
