namespace Mirevo.Client.Economy;

/// <summary>What an avatar throws at the loser of a round: a shot, its hit and, if it has one, a mark on the target.</summary>
public class GoodsDataDamageEffect(ItemData baseData, int count) : GoodsData(baseData, count)
{
    const string Folder = "Effect/Templates/PlayerHit:", PreviewFolder = "Effect/Templates/PlayerHit_show:";

    static readonly Dictionary<string, string[]> _splitPathDict = [];

    public override string ModelPath => Part(0);

    public string HitEffectModelPath => Part(1);

    /// <summary>If the table doesn't name it, it is called like the shot.</summary>
    public string SFEffectModelPath => Part(2) is { Length: > 0 } named ? named
        : ModelPath.LastIndexOf('_') is >= 0 and var end ? ModelPath.Replace(ModelPath[end..], "_sf") : ModelPath;

    public override string HighModelPath => ModelPath == "" ? "" : ModelPath.Replace(Folder, PreviewFolder) + "_show";

    string Part(int index) => GetSplitModelPath(ModelRes) is var parts && index < parts.Length ? parts[index] : "";

    static string[] GetSplitModelPath(string pathRes)
    {
        if (pathRes == "")
            return [];
        if (!_splitPathDict.TryGetValue(pathRes, out var parts))
            _splitPathDict[pathRes] = parts = Array.ConvertAll(pathRes.Split(','), part => Folder + part);
        return parts;
    }
}
