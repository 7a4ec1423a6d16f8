/*
 * Shows one match as a card and offers to watch it on a click. InitUI fills the lasting part
 * through InitContent only for another match or player, then updates watchers and minutes, which a
 * timer repeats. Derived cards override QuestionFor, WatchedIn and InitContent to change the
 * question, the player id that is sent and the content.
 */
namespace Mirevo.Client.Social;

/// <summary>A match that can be watched: where, who and how many look on.</summary>
public class UISpectatorItem : UILink
{
    /// <summary>What stands for goods that the player's game doesn't have.</summary>
    const uint PlainScene = 10500, PlainAvatar = 10001;
    const float RefreshTime = 5;

    [Optional] public Image? imgScene, imgChessPlayer;
    [Optional] public Text? txtMode;
    [Optional] public Node? Portrait;
    public Text txtCnt, txtName, txtDan, txtTime;

    UIHeadBoxItem? _head;
    (uint Watchers, long Minutes)? _shown;

    protected SpectatorData? _data { get; private set; }

    public void InitUI(SpectatorData data)
    {
        // A card without a match counts as changed. New data for the same match and player skips
        // InitContent, so its pictures aren't set again.
        var isOther = _data?.CheckIsChanged(data) ?? true;
        // Stored before InitContent, since overrides of it read _data as well.
        _data = data;
        if (isOther)
            InitContent(data.BaseData);
        RefreshContent();
    }

    public void OnClick()
    {
        // Checked at the click, because a card may stay in sight past the 2100 seconds for which a
        // match is offered. The answer to the question uses the captured match, even if the card
        // has been given another one by then.
        if (_data is { IsValid: true } match)
            SpectatorMgr.Instance.Offer(QuestionFor(match.BaseData),
                () => SpectatorMgr.Instance.ReqDoSpectator(match.BaseData.PvpId, WatchedIn(match.BaseData), match.Entrance));
    }

    protected virtual string QuestionFor(CSDTRecommendPvpInfo match) => Localization.GetText("Spectator_5", match.PlayerInfo?.Name ?? "");

    protected virtual string WatchedIn(CSDTRecommendPvpInfo match) => match.PlayerInfo?.Id ?? "";

    protected virtual void InitContent(CSDTRecommendPvpInfo match)
    {
        // Everything below comes from the player. The tournament card sets its own texts after
        // this call.
        if (match.PlayerInfo is not { } player)
            return;
        imgScene.SetSpriteDynamic(PictureOf(GoodsData.GetGoodsData(player.Scene, ITEMTYPE.Scene), PlainScene));
        imgChessPlayer.SetSpriteDynamic(PictureOf(GoodsData.GetGoodsData(player.ChessPlayer, ITEMTYPE.ChessPlayerModel), PlainAvatar));
        txtMode?.Content = CfgDataMgr.Instance.GetModeName(match.Mode);
        if (Portrait != null)
            UIHeadBoxItem.ShowAt(ref _head, Portrait)?.InitUI(player.HeadPic, 0, null);
        txtName.Content = player.Name;
        // A cup that isn't found leaves the text empty.
        txtDan.Content = CupDataMgr.Instance.GetCupDataByCupID(player.Cup) is { } cup ? Localization.GetCfgText(cup.Name) : "";
    }

    protected override void HookEnable() => Repeat(RefreshContent, RefreshTime, RefreshTime);

    /// <summary>
    /// Goods that the white list refuses are replaced by the plain ones before the sprite's name is
    /// taken.
    /// </summary>
    static string? PictureOf(GoodsData? goods, uint other) =>
        (ABHelper.IsInWhiteResByData(goods) ? goods : GoodsData.Create(other, 0))?.GetSpriteName(eSpriteSizeType.Null);

    /// <summary>Both go on while the card is in sight.</summary>
    void RefreshContent()
    {
        if (_data is not { } match)
            return;
        // Begun minutes count as whole ones: 130 seconds give (130 + 59) / 60 = 3, while 0 seconds
        // stay 0.
        var now = (Watchers: match.BaseData.ObserveCount, Minutes: (match.PassTime + 59) / 60);
        // Texts are written only when a number has changed. At first _shown is null, so the first
        // call writes them.
        if (now == _shown)
            return;
        _shown = now;
        txtCnt.Content = Localization.GetText("Spectator_4", now.Watchers);
        txtTime.Content = Localization.GetText("Common_EXMinute", now.Minutes);
    }
}
