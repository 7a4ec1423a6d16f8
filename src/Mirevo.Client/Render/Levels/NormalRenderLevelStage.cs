/*
 * Leaves the key unchanged, so what loads is the plain template.
 */
namespace Mirevo.Client.Render;

public class NormalRenderLevelStage : IResKeyStage
{
    public void ComputeReskey(ref string key) { }
}
