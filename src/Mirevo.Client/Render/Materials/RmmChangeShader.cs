namespace Mirevo.Client.Render;

/// <summary>Draws a figure with another shader. Does nothing if there is none of that name.</summary>
public class RmmChangeShader : RendererMaterialModify
{
    public string ShaderName = "";

    /// <summary>Appended to the name of the present shader if there is no other name.</summary>
    public string ShaderSuffix = "";

    public override void Apply(RendererMaterialInfo info)
    {
        var name = ShaderName;
        if (string.IsNullOrEmpty(name))
        {
            if (string.IsNullOrEmpty(ShaderSuffix) || info.DefMat == null)
                return;
            name = info.DefMat.Shader.Name + ShaderSuffix;
        }
        if (ShaderLab.Find(name) is { } shader)
            info.GetDynMat(false).Shader = shader;
    }
}
