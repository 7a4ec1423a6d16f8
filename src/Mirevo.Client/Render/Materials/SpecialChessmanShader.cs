namespace Mirevo.Client.Render;

/// <summary>Shaders for some models that differ from the others.</summary>
[Authored]
public class SpecialChessmanShader
{
    public string UIShaderName = "Character/Character_Fresnel_emission_alpha_UI";
    public string AlphaShaderName = "Character/Character_Fresnel_emission_alpha";
    public string SceneShaderName = "Character/Character_Fresnel_emission";
    public List<uint> Models = [];
}
