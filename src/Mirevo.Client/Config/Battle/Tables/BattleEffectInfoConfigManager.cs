/*
 * Fills the effects' table from lines of a file and finishes each row once all tables are loaded.
 * The pass puts non-empty manual values over the exported ones, adjusts gravity and turns the
 * script text into typed values. Numbers and texts of a row share one index.
 */
using System.Globalization;

namespace Mirevo.Client.Config;

/// <summary>How effects of skills, buffs and skill objects look.</summary>
public class BattleEffectInfoConfigManager : ConfigManagerBase<BattleEffectInfoConfigManager, EffectInfoData, EffectInfoManagedData>
{
    const float DefaultGravity = -40;

    /// <summary>What was set by hand takes the place of what was exported.</summary>
    public override void OnPostProcess()
    {
        for (var i = 0; i < Count; i++)
        {
            var texts = modelConfigArray[i];
            // Taken by reference, since the numbers are a struct and changes to a copy would be
            // lost.
            ref var numbers = ref GetDataByIndex(i);
            if (texts.manulModifyParticleTemplate.Length > 0)
                texts.ParticleTemplate = texts.manulModifyParticleTemplate;
            if (texts.manulModifyParticleTemplate_2.Length > 0)
                texts.ParticleTemplate_2 = texts.manulModifyParticleTemplate_2;
            if (texts.manulModifyParticleTemplateEnd.Length > 0)
                texts.ParticleTemplate_End = texts.manulModifyParticleTemplateEnd;
            // An unknown name throws, which stops the loading of the tables.
            if (texts.manulModifyEffectType.Length > 0)
                numbers.EffectType = Enum.Parse<EET>(texts.manulModifyEffectType);
            // Values from -1 upwards give way to the default: 0 becomes -40, while -20 stays.
            if (numbers.graviteASpeed >= -1)
                numbers.graviteASpeed = DefaultGravity;
            texts.scriptValues = [.. ValuesOf(texts.strScriptValues)];
        }
    }

    /// <param name="text">Such as "int:3;float:1.5;string:abc".</param>
    static IEnumerable<object> ValuesOf(string text)
    {
        foreach (var part in text.Split(';'))
        {
            // An empty text splits into one empty part, which ends here and leaves no values.
            if (part.Split(':') is not [var type, var value, ..])
                continue;
            if (type == "float")
                yield return float.Parse(value, CultureInfo.InvariantCulture);
            else if (type == "int")
                yield return int.Parse(value, CultureInfo.InvariantCulture);
            else if (type == "string")
                yield return value;
        }
    }
}
