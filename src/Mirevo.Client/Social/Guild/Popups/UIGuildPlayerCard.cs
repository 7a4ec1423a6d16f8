namespace Mirevo.Client.Social;

/// <summary>Who somebody is: portrait, name, level and rank.</summary>
public class UIGuildPlayerCard : UILink
{
    public Node HeadRoot;
    public Text TextName, TextLevel, TextExpValue;
    public Image ExpFill, ImageRankIcon, ImageRankLevel;

    UIHeadBoxItem? _head;

    public void Set(PlayerInfo player)
    {
        TextName.Content = player.UserName;
        TextLevel.Content = Localization.GetText("Team_26", player.Level);
        var need = player.IsMaxLv ? null : CfgDataMgr.Instance.GetAccountLevelData(player.Level);
        TextExpValue.Content = need == null ? Localization.GetText("MainPlayer_25") : $"{player.CurExp:N0}/{need.NeedExp:N0}";
        ExpFill.FillAmount = need == null ? 1 : need.NeedExp == 0 ? 0 : (float)player.CurExp / need.NeedExp;
        var cup = CupDataMgr.Instance.GetCupDataByCupID(player.Cup);
        ImageRankIcon.SetSpriteDynamic(cup?.Icon2);
        ImageRankLevel.SetSpriteDynamic(cup?.Icon3);
        UIHeadBoxItem.ShowAt(ref _head, HeadRoot)?.InitUI(player, null);
    }
}
