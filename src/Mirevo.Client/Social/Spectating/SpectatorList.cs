namespace Mirevo.Client.Social;

/// <summary>A list of matches to watch. The server sends it page by page.</summary>
/// <param name="entrance">See <see cref="SpectatorData.Entrance"/>.</param>
public class SpectatorList(string entrance)
{
    /// <summary>Seconds between two refreshes by hand.</summary>
    const int UpdateInterval = 3;

    double _lastUpdateTime = double.NegativeInfinity;

    public List<SpectatorData> Datas { get; } = [];

    /// <summary>Where the next page begins, by mode.</summary>
    public Dictionary<int, uint> ModeIndex { get; } = [];

    /// <summary>Seconds until the player can refresh the list again.</summary>
    public float UpdateRemainTime => (float)Math.Clamp(UpdateInterval - (Time.Real - _lastUpdateTime), 0, UpdateInterval);

    /// <param name="isNew">Replaces the list; otherwise this is its next page.</param>
    public void UpdateDatas(bool isNew, CSRspGetRecommendPvp page)
    {
        if (isNew)
            Datas.Clear();
        foreach (var match in page.Recommends)
            if (!Datas.Exists(known => known.BaseData.PvpId == match.PvpId))
                Datas.Add(new SpectatorData(match, entrance));
        ModeIndex.Clear();
        foreach (var (mode, next) in page.ModeIndex)
            ModeIndex[mode] = next;
        _lastUpdateTime = Time.Real;
    }

    /// <summary>Removes matches that have gone on for too long.</summary>
    public bool RemoveInvalidData() => Datas.RemoveAll(static match => !match.IsValid) > 0;
}
