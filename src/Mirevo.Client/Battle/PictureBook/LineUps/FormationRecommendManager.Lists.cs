using System.Text.Json;

namespace Mirevo.Client.Battle;

/// <summary>Lists of line-ups. They stay valid for a while.</summary>
public partial class FormationRecommendManager
{
    const long Fresh = 100_000;

    static readonly JsonSerializerOptions _records =
        new() { IncludeFields = true, RespectNullableAnnotations = true, NumberHandling = _numbers.NumberHandling };

    /// <summary>The player has marked a line-up, or unmarked it.</summary>
    public readonly Signal CollectionChanged = new();

    readonly Dictionary<LineUpList, (long Time, List<RecommendBaseItem> Items)> _lists = [];
    readonly Dictionary<string, RecommendBaseItem> _known = [];
    readonly HashSet<string> _asked = [];

    /// <summary>Ids of the marked line-ups.</summary>
    public List<string> ListRecommendCollect { get; } = [];

    /// <summary>
    /// Null if the lobby server hasn't told about it yet. Then it is asked, and <see cref="UpdateRecommendSet"/> tells when to look again.
    /// </summary>
    public RecommendBaseItem? GetRecommendByID(string id)
    {
        if (_known.TryGetValue(id, out var lineUp))
            return lineUp;
        if (id != "" && _asked.Add(id))
            Fetch([id], quiet: true, () =>
            {
                if (_known.ContainsKey(id))
                    UpdateRecommendSet.Invoke();
            });
        return null;
    }

    public void Load(LineUpList list, Action<List<RecommendBaseItem>> done)
    {
        if (list == LineUpList.Collected)
        {
            var missing = ListRecommendCollect.FindAll(id => !_known.ContainsKey(id));
            if (missing.Count == 0)
                done(Collected());
            else
                Fetch(missing, quiet: false, () => done(Collected()));
            return;
        }
        if (_lists.TryGetValue(list, out var kept) && Util.mtime - kept.Time < Fresh)
        {
            done(kept.Items);
            return;
        }
        switch (list)
        {
            case LineUpList.Official: Hall.Ask<CSRspRecommendOfficial>(new CSReqRecommendOfficial(), answer => Keep(answer.Info)); break;
            case LineUpList.Week: Hall.Ask<CSRspRecommendWeek>(new CSReqRecommendWeek(), answer => Keep(answer.Info)); break;
            case LineUpList.Latest: Hall.Ask<CSRspRecommendLatest>(new CSReqRecommendLatest(), answer => Keep(answer.Info)); break;
            case LineUpList.History:
                Hall.Ask<CSRspRecommendHistory>(new CSReqRecommendHistory { GameId = SelfPlayerInfo.UserId }, answer => Keep(answer.Info));
                break;
        }

        void Keep(string info)
        {
            var items = Take(info);
            _lists[list] = (Util.mtime, items);
            done(items);
        }

        List<RecommendBaseItem> Collected() =>
            [.. ListRecommendCollect.Select(id => _known.GetValueOrDefault(id)).OfType<RecommendBaseItem>()];
    }

    /// <summary>Chooses a line-up, whose cards are marked in the shop.</summary>
    public void ReqRecommendSet(string id, bool isSet) => Hall.Ask(new CSReqRecommendSet { Id = id, BSet = isSet }, () =>
    {
        RecommendSet = isSet ? id : "";
        UIPopupTips.Show(Localization.GetText(isSet ? "Recommend_TipsContent_01" : "Recommend_TipsContent_02"));
        UpdateRecommendSet.Invoke();
    });

    public void ReqRecommendCollect(string id, bool isSet) => Hall.Ask(new CSReqRecommendCollect { Id = id, BSet = isSet }, () =>
    {
        ListRecommendCollect.Remove(id);
        if (isSet)
            ListRecommendCollect.Add(id);
        UIPopupTips.Show(Localization.GetText(isSet ? "Recommend_TipsContent_03" : "Recommend_TipsContent_04"));
        ReqLineupFavouriteByCollect(isSet ? "1" : "2", id, ListRecommendCollect.Count);
        CollectionChanged.Invoke();
    });

    void Fetch(List<string> ids, bool quiet, Action done) =>
        Hall.Ask<CSRspRecommendGetCollection>(new CSReqRecommendGetCollection { Ids = { ids } }, answer =>
        {
            Take(answer.Info);
            done();
        }, quiet: quiet);

    /// <summary>Reads a list, and leaves out what can't be read.</summary>
    List<RecommendBaseItem> Take(string json)
    {
        var items = new List<RecommendBaseItem>();
        try
        {
            using var document = JsonDocument.Parse(json);
            var list = document.RootElement;
            if (list.ValueKind == JsonValueKind.Object)
                list = list.GetProperty("data");
            foreach (var entry in list.EnumerateArray().Where(static entry => entry.ValueKind == JsonValueKind.Object))
                if ((entry.TryGetProperty("v", out var record) ? record : entry).Deserialize<RecommendBaseItem>(_records) is { } lineUp)
                {
                    items.Add(lineUp);
                    lineUp.index = items.Count;
                    _known[lineUp.id] = lineUp;
                }
        }
        catch (Exception e) when (e is JsonException or InvalidOperationException or KeyNotFoundException)
        {
            Log.Error($"The lobby server's line-ups can't be read: {e.Message}");
        }
        return items;
    }

    void ClearLists()
    {
        _lists.Clear();
        _known.Clear();
        _asked.Clear();
        ListRecommendCollect.Clear();
    }
}
