namespace Mirevo.Client.Battle;

public partial class Battle2PlayerData
{
    readonly Dictionary<string, string> _skinChessMap = [];
    readonly Dictionary<string, string> _skinReplaceEffectMap = [];
    readonly HashSet<int> _skinChessHash = [];

    public readonly List<uint> ChessSkinIds = [];

    /// <summary>Dresses the player's pieces. Of two skins for one hero the last one counts. Replaces all earlier ones.</summary>
    public void InitChessSkin(IEnumerable<uint>? skinIds)
    {
        if (skinIds is null)
            return;
        _skinChessMap.Clear();
        _skinReplaceEffectMap.Clear();
        _skinChessHash.Clear();
        ChessSkinIds.Clear();
        foreach (var skin in skinIds)
        {
            // Such as h05602: hero 056, look 0, skin 02.
            if (GoodsData.GetGoodsData(skin, ITEMTYPE.Null)?.BaseData?.Model is not { Length: >= 6 } model
                || !int.TryParse(model.AsSpan(1, 4), out var hero))
                continue;
            ChessSkinIds.Add(skin);
            _skinChessHash.Add(hero);
            var (number, look, dress) = (model.Substring(1, 3), model[4], model[^2..]);
            _skinReplaceEffectMap[$"Effect/Templates/Battle/h{number}:h{number}s{look}"] =
                $"Effect/Templates/Battle/h{number}{dress}:h{number}s{look}";
            _skinChessMap[$"role/templates/h{number}:h{number}s{look}"] = $"role/templates/h{number}{dress}:h{number}s{look}";
        }
    }

    /// <inheritdoc cref="InitChessSkin"/>
    public void AddChessSkinId(IEnumerable<uint>? skinIds) => InitChessSkin(skinIds);

    /// <param name="oldId">The <see cref="BattleCharacterData.sort_index"/> of a piece.</param>
    public bool CheckHasSkin(int oldId) => _skinChessHash.Contains(oldId);

    /// <summary>The model that the player's piece has instead.</summary>
    public string GetChessSkinPath(string path)
    {
        var end = path.LastIndexOf("_c", StringComparison.Ordinal);
        if (end < 0)
            end = path.LastIndexOf("_t", StringComparison.Ordinal);
        return Replace(path, end < 0 ? path : path[..end], _skinChessMap);
    }

    /// <summary>The effect that the player's piece has instead.</summary>
    public string GetChessEffectPath(string path)
    {
        var end = path.LastIndexOf("_fx", StringComparison.Ordinal);
        return end < 0 ? path : Replace(path, path[..end], _skinReplaceEffectMap);
    }

    static string Replace(string path, string start, Dictionary<string, string> skins) =>
        skins.TryGetValue(start, out var skinned) ? path.Replace(start, skinned) : path;
}
