using System.Text.RegularExpressions;

namespace Mirevo.Client.Economy;

/// <summary>The skins that a player's pieces wear in a match, and the models and effects that belong to them.</summary>
public partial class PieceSkins
{
    const int MostStars = 3;

    /// <summary>By the number of a hero, such as "056", the numbers of its skins for one, two and three stars; null for none.</summary>
    readonly Dictionary<string, string?[]> _skinsOfHero = [];

    readonly Dictionary<string, string> _skinReplaceEffectMap = [];
    readonly HashSet<int> _skinChessHash = [];

    public readonly List<uint> ChessSkinIds = [];

    /// <summary>Dresses the player's pieces. Of two skins for the same stars the last one counts. Replaces all earlier ones.</summary>
    public void InitChessSkin(IEnumerable<uint>? skinIds)
    {
        if (skinIds is null)
            return;
        _skinsOfHero.Clear();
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
            if (!_skinsOfHero.TryGetValue(number, out var skins))
                _skinsOfHero[number] = skins = new string?[MostStars];
            var stars = ChessSkinManager.Instance.GetSkinSeriesDataByGoodId(skin)?.SkinIds.IndexOf(skin) ?? 0;
            skins[Math.Clamp(stars, 0, MostStars - 1)] = dress;
        }
    }

    /// <inheritdoc cref="InitChessSkin"/>
    public void AddChessSkinId(IEnumerable<uint>? skinIds) => InitChessSkin(skinIds);

    /// <param name="oldId">The <see cref="BattleCharacterData.sort_index"/> of a piece.</param>
    public bool CheckHasSkin(int oldId) => _skinChessHash.Contains(oldId);

    /// <summary>
    /// The model that the player's piece has instead: the skin for its stars, or the next below. Who has only a higher one wears that.
    /// </summary>
    public string GetChessSkinPath(string path)
    {
        if (_skinsOfHero.Count == 0 || HeroModel().Match(path) is not { Success: true } model
            || !_skinsOfHero.TryGetValue(model.Groups["hero"].Value, out var skins))
            return path;
        var stars = int.TryParse(model.Groups["stars"].ValueSpan, out var written) ? Math.Clamp(written, 1, MostStars) : 1;
        var skin = Array.FindLast(skins[..stars], static skin => skin != null) ?? Array.Find(skins, static skin => skin != null);
        return path.Insert(model.Groups["hero"].Index + model.Groups["hero"].Length, skin!);
    }

    /// <summary>The effect that the player's piece has instead.</summary>
    public string GetChessEffectPath(string path)
    {
        var end = path.LastIndexOf("_fx", StringComparison.Ordinal);
        return end >= 0 && _skinReplaceEffectMap.TryGetValue(path[..end], out var skinned) ? path.Replace(path[..end], skinned) : path;
    }

    /// <summary>The model of a piece with a skin.</summary>
    /// <param name="skinId">0 for none.</param>
    /// <param name="isHigh">The one for close-ups.</param>
    public static string GetChessSkinPathByConfigIndex(int chessId, uint skinId, bool isHigh)
    {
        var figures = BattleChessInfoConfigManager.instance!;
        var skins = new PieceSkins();
        skins.InitChessSkin([skinId]);
        var path = skins.GetChessSkinPath(figures.modelConfigArray[figures.FindIndexById(chessId)].Mesh);
        return GlobalConfig.Instance.ProcessRoleTemplatesPath(isHigh ? path + "_preview" : path);
    }

    /// <summary>A hero in its own look; companions and other looks have no skins.</summary>
    [GeneratedRegex(@"^role/templates/h(?<hero>\d{3}):h\k<hero>(s0)?(_[ct](?<stars>\d?)|$)", RegexOptions.IgnoreCase)]
    private static partial Regex HeroModel();
}
