namespace Mirevo.Client.Debug;

/// <summary>Lights the thing on its node as if it stood elsewhere.</summary>
public class ProbeTest : Component
{
    public LightProbes lightProbes;

    protected virtual Renderer? Lit => Get<Renderer>();

    protected override void HookStart()
    {
        var block = new PropertyBlock();
        lightProbes.CopyTo(block);
        Lit?.SetBlock(block);
    }
}
