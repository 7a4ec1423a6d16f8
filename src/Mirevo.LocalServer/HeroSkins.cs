namespace Mirevo.LocalServer;

/// <summary>
/// Skins of heroes. They come in series with one for each number of stars, a hero wears one series, and a series can be lent.
/// </summary>
sealed class HeroSkins(Tables tables, TimeProvider clock)
{
    /// <summary>From this level on computer players show what they have.</summary>
    const uint ShowingOff = 20;

    public ChessSkinSeriesData? Find(uint series) => tables.SkinSeries.Datas.FirstOrDefault(row => row.Id == series);

    public ChessSkinSeriesData? SeriesOf(uint skin) => tables.SkinSeries.Datas.FirstOrDefault(row => row.SkinIds.Contains(skin));

    /// <summary>Whether the player has for good what a trial card lends; of skins, the whole series.</summary>
    public bool OwnsLent(LocalSave save, PropData card) => card.ExperienceType == EXPERIENCE_TYPE.Skin
        ? Find(card.ExperienceTargetId)?.SkinIds.All(save.OwnsForGood) == true : save.OwnsForGood(card.ExperienceTargetId);

    public bool CanWear(LocalSave save, ChessSkinSeriesData series) => Wearable(save, series).Any();

    /// <summary>What others see in a match.</summary>
    public IEnumerable<uint> WornBy(LocalSave save) =>
        save.ChessSkins.ChessSkins.Values.Select(Find).OfType<ChessSkinSeriesData>().SelectMany(series => Wearable(save, series));

    /// <inheritdoc cref="WornBy(LocalSave)"/>
    public IEnumerable<uint> WornBy(CastMember member) =>
        member.Level < ShowingOff || tables.SkinSeries.Datas is not { Count: > 0 } all
        ? [] : all[(int)(member.Number % all.Count)].SkinIds.Take((int)(member.Level / ShowingOff));

    /// <summary>What the player hasn't looked at is new. Trials that have ended are left only if the client has to take them off.</summary>
    public void Update(LocalSave save)
    {
        var state = save.ChessSkins;
        var now = Calendar.Now(clock);
        foreach (var (series, end) in state.ExpireInfo.ToList())
            if (end <= now && !state.ChessSkins.Values.Contains(series))
                state.ExpireInfo.Remove(series);
        foreach (var item in save.Items.Where(item => item.Count > 0 && !save.SeenSkins.Contains(item.Id) && SeriesOf(item.Id) != null))
            state.ChessSkinClickInfo[item.Id] = 0;
    }

    public void NoteSeen(LocalSave save, uint skin)
    {
        save.ChessSkins.ChessSkinClickInfo.Remove(skin);
        if (save.CountOf(skin) > 0 && !save.SeenSkins.Contains(skin))
            save.SeenSkins.Add(skin);
    }

    IEnumerable<uint> Wearable(LocalSave save, ChessSkinSeriesData series) =>
        save.ChessSkins.ExpireInfo.GetValueOrDefault(series.Id) > Calendar.Now(clock)
            ? series.SkinIds : series.SkinIds.Where(save.OwnsForGood);
}
