namespace Mirevo.Client.Render;

public static class RenderLevelStageFactroy
{
    /// <summary>The second one is for the lowest quality.</summary>
    public static readonly IResKeyStage[] s_ResKeyStage = [new NormalRenderLevelStage(), new LowRenderLevelState()];
}
