namespace Mirevo.Client.Config;

/// <summary>A synergy and how far a line-up has come with it. Two are equal if they are the same synergy.</summary>
public struct IdentityData : IEquatable<IdentityData>
{
    public IdentityRes Res;

    /// <summary>Pieces that count.</summary>
    public int Count, ActiveCount;

    /// <summary>Pieces that the next tier needs, or the last one once it is reached.</summary>
    public int MaxCount;

    /// <summary>The active tier; 0 for none.</summary>
    public int EffectNum;

    /// <summary>There are enough pieces, but something keeps the synergy from working.</summary>
    public bool IsLock;

    public IdentityData(IdentityRes res) => Res = res;

    public IdentityData(uint id, int activeCount, int level)
    {
        Res = new(id);
        Count = ActiveCount = activeCount;
        EffectNum = level;
        MaxCount = GetIdentityEffectNeedCount(level < MaxProgressCount ? level : level - 1);
        IsLock = ActiveCount >= MaxCount && EffectNum == 0;
    }

    public readonly uint Id => (uint)Res.SheetData.id;

    public readonly bool Valid => Res.SheetConfigure is not null && Id != 0;

    public readonly bool IsNull => !Valid;

    /// <summary>How many tiers it has.</summary>
    public readonly int MaxProgressCount => IdentityHelper.GetIdentityMaxCount(Res.SheetData);

    /// <summary>Pieces that the last tier needs.</summary>
    public readonly int MaxEffectNum => GetIdentityEffectNeedCount(MaxProgressCount - 1);

    /// <summary>Pieces that the tier after the next needs.</summary>
    public readonly int NextEffectNum => EffectNum >= MaxProgressCount ? 0 : GetIdentityEffectNeedCount(EffectNum + 1);

    /// <summary>The effect when it becomes active.</summary>
    public readonly string SelectEffect => "effect/templates/ui/jiban:ui_jiban_" + IdentityRes.IdNew2Old(Id);

    public readonly string LocalizationName => IdentityHelper.GetIdentityEffectName(Res.SheetConfigure);

    public static bool operator ==(IdentityData a, IdentityData b) => a.Equals(b);

    public static bool operator !=(IdentityData a, IdentityData b) => !a.Equals(b);

    /// <param name="index">The tier, from 0.</param>
    public readonly int GetIdentityEffectNeedCount(int index) => IdentityHelper.GetIdentityEffectNeedCount(Res.SheetData, index);

    /// <inheritdoc cref="GetIdentityEffectNeedCount"/>
    public readonly string LocalizationDes(int index) => IdentityHelper.GetIdentityEffectDes(Res.SheetConfigure, index);

    public readonly bool Equals(IdentityData other) => Id == other.Id;

    public override readonly bool Equals(object? obj) => obj is IdentityData other && Equals(other);

    public override readonly int GetHashCode() => (int)Id;
}
