namespace Mirevo.Client.Battle;

/// <summary>How pieces are drawn in windows, when they fade, and on the board.</summary>
[Authored]
public class ChessmanShaderConfig
{
    public string DefaultUIShaderName = "Character/Character_Fresnel_emission_alpha_UI";
    public string DefaultAlphaShaderName = "Character/Character_Fresnel_emission_alpha";
    public string DefaultSceneShaderName = "Character/Character_Fresnel_emission";
    public List<SpecialChessmanShader> SpecialChessShaders = [];
}
