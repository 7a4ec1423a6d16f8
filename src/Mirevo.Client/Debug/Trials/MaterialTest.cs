namespace Mirevo.Client.Debug;

/// <summary>Lights a figure as if it stood elsewhere.</summary>
public class MaterialTest : ProbeTest
{
    protected override Renderer? Lit => GetBelow<SkinRenderer>(includeInactive: true);
}
