namespace Mirevo.Client.Battle;

/// <summary>A row of the effects, with its texts.</summary>
readonly record struct EffectInfoRow(EffectInfoData Data, EffectInfoManagedData Files)
{
    /// <summary>False for an index that is none.</summary>
    public static bool TryGet(int index, out EffectInfoRow row)
    {
        if (BattleEffectInfoConfigManager.instance is { } rows && index >= 0 && index < rows.Count)
        {
            row = new EffectInfoRow(rows.GetDataByIndex(index), rows.modelConfigArray[index]);
            return true;
        }
        row = default;
        return false;
    }

    /// <param name="variant">0 for the first effect of the row.</param>
    public string TemplateOf(int variant) => variant == 0 ? Files.ParticleTemplate : Files.ParticleTemplate_2;

    /// <inheritdoc cref="TemplateOf"/>
    public EffectBindSocket SocketOf(int variant) => variant == 0 ? Data.AttachSocket : Data.AttachSocket_2;
}
