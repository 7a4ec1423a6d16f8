namespace Mirevo.Client.Render;

/// <summary>A material as it is written in settings.</summary>
[Authored]
public class MaterialRes
{
    [Optional] public Shader? Shader;
    [Optional] public Texture? Tex;

    /// <summary>Key of the texture, if it is not given itself.</summary>
    public string TexRes = "";

    public MaterialFloatProperty[] Floats = [];
    public MaterialVector4Property[] Vecs = [];
}

[Authored]
public class MaterialPropertyBase
{
    public string Name = "";
}

public class MaterialFloatProperty : MaterialPropertyBase
{
    public float Value;
}

public class MaterialVector4Property : MaterialPropertyBase
{
    public Vector4 Value;
}
