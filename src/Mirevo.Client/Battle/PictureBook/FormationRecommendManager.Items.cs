using System.Text.Json;
using System.Text.Json.Serialization;

namespace Mirevo.Client.Battle;

/// <summary>Which items suit which heroes. The lobby server learns it from the winners and is asked once about each.</summary>
public partial class FormationRecommendManager
{
    static readonly JsonSerializerOptions _numbers = new() { NumberHandling = JsonNumberHandling.AllowReadingFromString };

    /// <summary>Items by hero, the best first. Empty while the server hasn't answered, and if it knows none.</summary>
    public readonly Dictionary<int, List<int>> DicChessEquip = [];

    /// <summary>The same for heroes by item.</summary>
    public readonly Dictionary<int, List<uint>> DicEquipChess = [];

    /// <param name="chessID">The hero with one star.</param>
    /// <param name="callBack">Called at once if the answer is known.</param>
    public void ReqRecommendEquip(int chessID, Action<int, List<int>> callBack) =>
        ReqRecommendEquip([chessID], known => callBack(chessID, known[chessID]));

    public void ReqRecommendEquip(List<int> listId, Action<Dictionary<int, List<int>>> callBack) =>
        Ask(listId, DicChessEquip, "chess_list", "chess_recommend", callBack);

    public void ReqRecommendChess(List<int> listId, Action<Dictionary<int, List<uint>>>? callBack) =>
        Ask(listId, DicEquipChess, "equip_list", "equip_recommend", callBack);

    /// <summary>False until the server has answered, so ask again.</summary>
    /// <param name="chessID">The hero with one star.</param>
    public bool CheckChessRecommendEquips(int equipID, uint chessID)
    {
        if (DicEquipChess.TryGetValue(equipID, out var heroes))
            return heroes.IndexOf(chessID) is >= 0 and var place && place < CfgDataMgr.Instance.CommonCfgInfo!.EquipRecommendQuantity;
        DicEquipChess.Add(equipID, []);
        ReqRecommendChess([equipID], null);
        return false;
    }

    /// <summary>Several questions may wait for their answers: a dropped one would never be asked again.</summary>
    static void Ask<T>(List<int> ids, Dictionary<int, List<T>> known, string question, string answer,
        Action<Dictionary<int, List<T>>>? callBack)
    {
        var missing = ids.FindAll(id => known.GetValueOrDefault(id) is not { Count: > 0 });
        if (missing.Count == 0)
        {
            if (ids.Count > 0)
                callBack?.Invoke(Known());
            return;
        }
        var request = new CSReqRecommendEquip { ReqData = $$"""{"request_id":1,"{{question}}":[{{string.Join(',', missing)}}]}""" };
        Hall.Ask<CSRspRecommendEquip>(request, found =>
        {
            if (Read(found.Info))
                callBack?.Invoke(Known());
        }, Refusals.Show, ended: reply =>
        {
            if (reply?.Rsp.ErrCode == RESULT.Success)
                return;
            foreach (var id in missing)
                known.Remove(id); // whoever needs it asks again
        }, quiet: true);

        Dictionary<int, List<T>> Known() => ids.Distinct().ToDictionary(id => id, id => known.GetValueOrDefault(id) ?? (known[id] = []));

        bool Read(string json)
        {
            try
            {
                using var document = JsonDocument.Parse(json);
                if (document.RootElement.TryGetProperty(answer, out var lists))
                    foreach (var (id, list) in lists.Deserialize<Dictionary<int, List<T>>>(_numbers) ?? [])
                        known[id] = list;
                return true;
            }
            catch (Exception e) when (e is JsonException or InvalidOperationException)
            {
                Log.Error($"The lobby server's advice on items can't be read: {e.Message}");
                return false;
            }
        }
    }
}
