namespace Mirevo.Client.Debug;

/// <summary>Lights a figure as if it stood elsewhere.</summary>
public class MaterialTest : Component
{
    public LightProbes lightProbes;

    protected override void HookStart()
    {
        var block = new PropertyBlock();
        lightProbes.CopyTo(block);
        GetBelow<SkinRenderer>(includeInactive: true)!.SetBlock(block);
    }
}
