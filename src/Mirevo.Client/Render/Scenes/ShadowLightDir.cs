namespace Mirevo.Client.Render;

/// <summary>Tells programs which way shadows fall.</summary>
public class ShadowLightDir : Component
{
    static readonly PropertyId _direction = "_ShadowDir";

    public Vector3 ShadowDir;

    protected override void HookUpdate() => Shader.SetGlobal(_direction, new Vector4(-ShadowDir, 0));
}
