/*
 * Keeps the string columns of one effect, with the script values both as text and as a list of
 * objects. Strings start as "" and the list starts empty, not null.
 */
namespace Mirevo.Client.Config;

/// <summary>Texts of a <see cref="EffectInfoData"/>.</summary>
public class EffectInfoManagedData
{
    public string ParticleTemplate = "", ParticleTemplate_2 = "", ParticleTemplate_End = "", ParticleTemplate_Advanced = "",
        AudioAsset = "", SpecialEffectMesh = "", SpecialEffectPartical = "", manulModifyParticleTemplate = "",
        manulModifyParticleTemplate_2 = "", manulModifyParticleTemplateEnd = "", manulModifyEffectType = "", strScriptValues = "";

    /// <summary>Numbers and texts of <see cref="strScriptValues"/>.</summary>
    public object[] scriptValues = [];
}
