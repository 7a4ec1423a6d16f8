namespace Mirevo.Client.Render;

/// <summary>How many lines the 3D picture has at most. The window keeps its size.</summary>
public class RenderLevelObject_Resolution : RenderLevelObject
{
    static readonly int[] _mLevelHeights = [640, 720, 1080, 1080, 1080];

    protected override void OnRenderLevelChanged() => Screen.SetResolution(int.MaxValue, _mLevelHeights[(int)CurLevel]);
}
