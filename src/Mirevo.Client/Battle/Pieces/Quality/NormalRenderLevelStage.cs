/*
 * Leaves the key unchanged, so that the pool loads exactly what was asked for.
 */
namespace Mirevo.Client.Battle;

public class NormalRenderLevelStage : IResKeyStage
{
    public void ComputeReskey(ref string key) { }
}
