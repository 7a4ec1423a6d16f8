using System.Text.Json;
using Google.Protobuf;

namespace Mirevo.Client.Battle;

/// <summary>Lists of line-ups, and what the player marks and chooses in them.</summary>
public partial class FormationRecommendManager
{
    /// <summary>Milliseconds until a list that is as long as before is fetched again, and until a mark can be changed again.</summary>
    const float CollectCd = 100_000, MarkInterval = 500;

    /// <summary>The server has answered, whether the list has changed or not.</summary>
    public readonly Signal UpdateRecommendWeek = new(), UpdateRecommendOfficial = new(), UpdateRecommendLatest = new(),
        UpdateRecommendHistory = new();

    /// <summary>The player has marked a line-up or unmarked it, or the marked ones have become known.</summary>
    public readonly Signal UpdateRecommendCollect = new();

    /// <summary>When a list was asked for, by its request, and how long it was then.</summary>
    readonly Dictionary<(Type Request, int Known), long> _asked = [];

    /// <summary>The chosen line-up, if no list has it.</summary>
    RecommendBaseItem? _chosen;
    string _sought = "";
    int _awaited;

    public List<RecommendWeekItem> ListRecommendWeek { get; } = [];

    public List<RecommendOfficialItem> ListRecommendOfficial { get; } = [];

    public List<RecommendLatestItem> listRecommendLatest { get; } = [];

    /// <summary>The newest match first.</summary>
    public List<RecommendHistory> ListRecommendHistory { get; } = [];

    /// <summary>Ids of the marked line-ups.</summary>
    public List<string> ListRecommendCollect { get; } = [];

    /// <summary>The marked line-ups that are known by now.</summary>
    public List<RecommendGetCollection> ListRecommendGetCollection { get; } = [];

    /// <summary>An answer is on its way, so an empty list means nothing yet.</summary>
    public bool IsAsking => _awaited > 0;

    public void ReqRecommendWeek() => Fetch(new CSReqRecommendWeek(), static (CSRspRecommendWeek answer) => answer.Info,
        ListRecommendWeek, UpdateRecommendWeek);

    public void ReqRecommendOfficial() => Fetch(new CSReqRecommendOfficial(), static (CSRspRecommendOfficial answer) => answer.Info,
        ListRecommendOfficial, UpdateRecommendOfficial);

    public void ReqRecommendLatest() => Fetch(new CSReqRecommendLatest(), static (CSRspRecommendLatest answer) => answer.Info,
        listRecommendLatest, UpdateRecommendLatest);

    /// <param name="gameId">The player whose matches they are.</param>
    /// <param name="id">Begins after this one. Empty for the latest, in any number.</param>
    public void ReqRecommendHistory(string gameId, string id, long size)
    {
        var request = new CSReqRecommendHistory { GameId = gameId };
        if (id != "")
            (request.Id, request.Size) = (id, size);
        if (MayAsk(request, known: 0))
            Ask<CSRspRecommendHistory>(request, 0, UpdateRecommendHistory, answer =>
            {
                var read = Read<RecommendHistory>(answer.Info);
                read.RemoveAll(lineUp => ListRecommendHistory.Exists(known => known.id == lineUp.id));
                ListRecommendHistory.InsertRange(0, read);
            });
    }

    /// <summary>Asks for those of them that aren't known.</summary>
    public void ReqRecommendGetCollection(List<string> ids)
    {
        var missing = ids.FindAll(id => !ListRecommendGetCollection.Exists(lineUp => lineUp.id == id));
        if (missing.Count == 0)
        {
            UpdateRecommendCollect.Invoke();
            return;
        }
        Ask<CSRspRecommendGetCollection>(new CSReqRecommendGetCollection { Ids = { missing } }, 0, UpdateRecommendCollect,
            answer =>
            {
                foreach (var lineUp in Read<RecommendGetCollection>(answer.Info))
                    if (ListRecommendCollect.Contains(lineUp.id) && !ListRecommendGetCollection.Exists(known => known.id == lineUp.id))
                        ListRecommendGetCollection.Add(lineUp);
            });
    }

    /// <summary>
    /// Null if the lobby server hasn't told about it yet. Then it is asked, and <see cref="UpdateRecommendSet"/> tells when to look again.
    /// </summary>
    public RecommendBaseItem? GetRecommendByID(string id)
    {
        if (id == "")
            return null;
        if (((IEnumerable<RecommendBaseItem>)[.. listRecommendLatest, .. ListRecommendOfficial, .. ListRecommendWeek])
            .FirstOrDefault(lineUp => lineUp.id == id) is { } listed)
            return listed;
        if (_chosen?.id == id)
            return _chosen;
        if (_sought == id)
            return null;
        _sought = id;
        Hall.Ask<CSRspRecommendGetCollection>(new CSReqRecommendGetCollection { Ids = { id } }, answer =>
        {
            _chosen = Read<RecommendBaseItem>(answer.Info).FirstOrDefault();
            if (_chosen is not null)
                UpdateRecommendSet.Invoke();
        }, ended: answer =>
        {
            if (answer?.Rsp.ErrCode != RESULT.Success)
                _sought = ""; // whoever needs it asks again
        }, quiet: true);
        return null;
    }

    /// <summary>Chooses a line-up, whose cards are marked in the shop.</summary>
    public void ReqRecommendSet(string id, bool IsSet) => Hall.Ask(new CSReqRecommendSet { Id = id, BSet = IsSet }, () =>
    {
        RecommendSet = IsSet ? id : "";
        if (IsSet)
            AccountProfile.SetProfileUint(AccountProfileKey.FollowedLineUp, 0); // the latest choice holds
        UIPopupTips.ShowLocalized(IsSet ? "Recommend_TipsContent_01" : "Recommend_TipsContent_02");
        UpdateRecommendSet.Invoke();
    });

    /// <summary>Marks a line-up, or takes the mark away.</summary>
    public void ReqRecommendCollect(string id, bool IsSet)
    {
        if (!Util.OperateCD.IsOperate("REQ_RECOMMEND_COLLECT" + id, MarkInterval))
            return;
        Hall.Ask(new CSReqRecommendCollect { Id = id, BSet = IsSet }, () =>
        {
            if (ListRecommendCollect.Remove(id) != IsSet)
                UIPopupTips.ShowLocalized(IsSet ? "Recommend_TipsContent_03" : "Recommend_TipsContent_04");
            if (IsSet)
            {
                ListRecommendCollect.Add(id);
                ReqRecommendGetCollection(ListRecommendCollect);
            }
            else
                ListRecommendGetCollection.RemoveAll(lineUp => lineUp.id == id);
            ReqLineupFavouriteByCollect(IsSet ? "1" : "2", id, ListRecommendCollect.Count);
            UpdateRecommendCollect.Invoke();
        });
    }

    void Fetch<TAnswer, TLineUp>(IMessage request, Func<TAnswer, string> info, List<TLineUp> list, Signal changed)
        where TAnswer : class, IMessage where TLineUp : RecommendBaseItem
    {
        if (MayAsk(request, list.Count))
            Ask<TAnswer>(request, list.Count, changed, answer =>
            {
                if (Read<TLineUp>(info(answer)) is not { Count: > 0 } read)
                    return; // what is known is better than nothing
                list.Clear();
                list.AddRange(read);
            });
    }

    bool MayAsk(IMessage request, int known)
    {
        var key = (request.GetType(), known);
        if (_asked.TryGetValue(key, out var last) && Util.mtime - last < CollectCd)
            return false;
        _asked[key] = Util.mtime;
        return true;
    }

    void Ask<TAnswer>(IMessage request, int known, Signal changed, Action<TAnswer> take) where TAnswer : class, IMessage
    {
        _awaited++;
        Hall.Ask(request, take, Refusals.Show, ended: answer =>
        {
            _awaited--;
            if (answer?.Rsp.ErrCode != RESULT.Success)
                _asked.Remove((request.GetType(), known)); // the next look at the list asks again
            changed.Invoke();
        }, quiet: true);
    }

    /// <summary>Reads a list, without what can't be read.</summary>
    static List<T> Read<T>(string json) where T : RecommendBaseItem
    {
        var items = new List<T>();
        try
        {
            using var document = JsonDocument.Parse(json);
            var list = document.RootElement;
            if (list.ValueKind == JsonValueKind.Object)
                list = list.GetProperty("data");
            var place = 0;
            foreach (var entry in list.EnumerateArray())
            {
                place++;
                if (entry.ValueKind == JsonValueKind.Object
                    && RecommendBaseItem.Read<T>((entry.TryGetProperty("v", out var record) ? record : entry).GetRawText()) is { } lineUp)
                {
                    lineUp.index = place;
                    items.Add(lineUp);
                }
            }
            if (items.Count < place)
                Log.Error($"{place - items.Count} of {place} line-ups of the lobby server can't be read.");
        }
        catch (Exception e) when (e is JsonException or InvalidOperationException or KeyNotFoundException)
        {
            Log.Error($"The lobby server's line-ups can't be read: {e.Message}");
        }
        return items;
    }

    void ClearLists()
    {
        _asked.Clear();
        (_chosen, _sought) = (null, "");
        ListRecommendWeek.Clear();
        ListRecommendOfficial.Clear();
        listRecommendLatest.Clear();
        ListRecommendHistory.Clear();
        ListRecommendCollect.Clear();
        ListRecommendGetCollection.Clear();
    }
}
