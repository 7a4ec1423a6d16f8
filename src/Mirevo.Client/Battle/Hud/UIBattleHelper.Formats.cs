namespace Mirevo.Client.Battle;

public static partial class UIBattleHelper
{
    const float ErrorTime = .5f;

    /// <summary>Told the key of each error.</summary>
    public static readonly Signal<string> OnShowErrorTipsCallback = new();

    public static uint EntityIdToChessId(uint id) => id / 100 + 100000;

    /// <summary>Returns the synergy of an icon number.</summary>
    public static uint TotemIdToClientId(uint id) => id switch
    {
        >= 100 and < 200 => Classes + id % 100,
        >= 200 and < 300 => Races + id % 100,
        _ => id,
    };

    /// <summary>The phase as the tutorial counts it.</summary>
    public static RoundPhase Battle2PhaseToBattlePhase(ERoundPhase phase) => phase switch
    {
        ERoundPhase.RP_BUILD_FORMATION => RoundPhase.Prepare,
        ERoundPhase.RP_PREPARE_BATTLE => RoundPhase.BattleStart,
        ERoundPhase.RP_BATTLE => RoundPhase.Battle,
        ERoundPhase.RP_AFTER_BATTLE => RoundPhase.RoundStart,
        ERoundPhase.RP_GAME_OVER => RoundPhase.GameOver,
        _ => RoundPhase.Invalid,
    };

    public static string GetHeroIcon(uint resId) => "hero_" + resId;

    public static string GetEquipIcon(int resId) => "equip_" + (resId - 6000);

    /// <param name="resId">See <see cref="TotemIdToIconId"/>.</param>
    public static string GetTotemIcon(uint resId) => "junei_zhiyezhongzu_" + resId;

    public static string GetPlayerIconName(uint resId) =>
        GoodsData.GetGoodsData(resId, ITEMTYPE.HeadPic)?.GetSpriteName(eSpriteSizeType.Null) is { Length: > 0 } name
            ? name : "headicon_113";

    /// <summary>A format for text tags: the text comes at {1}.</summary>
    public static string GetQualityHexColorRichText(uint quality) => $"<color=#{HexOf(quality)}>{{1}}</color>";

    public static string GetChessmanNameByQualityHexColor(uint quality, string name) => $"<color=#{HexOf(quality)}>{name}</color>";

    /// <summary>Active ones first, the highest tier before the others.</summary>
    /// <param name="valid">False also takes those that aren't active yet.</param>
    public static List<IdentityData> GetIdentityOrder(List<IdentityData> group, bool valid) =>
        [.. group.Where(synergy => valid ? synergy.EffectNum > 0 : synergy.ActiveCount > 0)
            .OrderByDescending(synergy => synergy.EffectNum).ThenByDescending(synergy => synergy.Count)];

    /// <summary>Tells the player why something doesn't work.</summary>
    /// <param name="text">Key of the text.</param>
    public static void ShowErrorPopTips(string text, string sound = "")
    {
        AudioManager.PlayEffect(sound == "" ? "Sound/UI:systemhintnegative" : sound);
        UIPopupTips.ShowLocalized(text, ErrorTime);
        OnShowErrorTipsCallback.Invoke(text);
    }

    /// <summary>Tells those who only look at a board, and everybody in a pause, that nothing can be done there.</summary>
    /// <returns>Whether something can.</returns>
    public static bool CheckMayAct() => Check(BattleError.Standstill);

    /// <summary>The same for what team mates do with each other, whatever board is shown.</summary>
    public static bool CheckNoPause() => Check(BattleError.Pause);

    static bool Check(string? obstacle)
    {
        if (obstacle is not null)
            ShowErrorPopTips(obstacle);
        return obstacle is null;
    }

    static string HexOf(uint quality) => GetChessmanQualityColor(quality).ToHex()[..6].ToUpperInvariant();
}
