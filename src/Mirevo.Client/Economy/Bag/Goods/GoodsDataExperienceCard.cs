namespace Mirevo.Client.Economy;

/// <summary>A trial card: lends something for a while.</summary>
public class GoodsDataExperienceCard(ItemData baseData, int count) : GoodsData(baseData, count)
{
    GoodsData? _expTarget;

    public PropData? PropBaseData { get; } = CfgDataMgr.Instance.GetPropInfoCfgInfo(baseData.Id);

    public override string Name => TrialLength is { Length: > 0 } length ? $"{base.Name} ({length})" : base.Name;

    public override string Des
    {
        get
        {
            if (PropBaseData is not { ExperienceType: EXPERIENCE_TYPE.Card or EXPERIENCE_TYPE.Skin })
                return base.Des;
            var (kind, name) = Series is { } series
                ? (TypeName(ITEMTYPE.ChessSkin), Localization.GetCfgText(series.ChessSkinName))
                : (TypeName(TargetExpGoods?.Type ?? ITEMTYPE.Null), TargetExpGoods?.Name ?? "");
            return Format(BaseData?.Desc, kind, name, TrialLength, TypeStr);
        }
    }

    /// <summary>What it lends; for a series of skins the first one. Null if the table has no such thing.</summary>
    public GoodsData? TargetExpGoods => _expTarget ??= PropBaseData?.ExperienceType switch
    {
        null => null,
        EXPERIENCE_TYPE.Skin => Series is { } series ? FirstOf(series) : null,
        EXPERIENCE_TYPE.Card => Create(PropBaseData.ExperienceTargetId, 1),
        _ => this,
    };

    public override GoodsData Presented => TargetExpGoods ?? this;

    ChessSkinSeriesData? Series =>
        PropBaseData is { ExperienceType: EXPERIENCE_TYPE.Skin } row
            ? ChessSkinManager.Instance.GetSkinSeriesDataBySeriesId(row.ExperienceTargetId) : null;

    /// <inheritdoc cref="TimeTexts.GetLengthInWords"/>
    public string TrialLength => Util.GetLengthInWords(PropBaseData?.EffectIndate ?? 0);
}
