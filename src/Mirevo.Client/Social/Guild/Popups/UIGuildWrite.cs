namespace Mirevo.Client.Social;

/// <summary>Where the guild's name, its notice and its call for players are written.</summary>
[ResourceConfig("UI/Templates/Hall/Guild/UIGuildWrite")]
public class UIGuildWrite : UIGuildBase<UIGuildWrite>
{
    public Text Title, TextCost;
    public InputField InputField;
    public Node BtnRandomName, Price;
    public Image ItemIcon;

    Func<string, string?> _faultOf = _ => null;
    Action<string> _send = _ => { };
    Consume? _cost;

    static GuildManager Guilds => GuildManager.Instance;

    static GuildCommonInfo? Rules => CfgDataMgr.Instance.GetGuildCommonCfg();

    public static void Rename()
    {
        var name = Guilds.Guild.baseInfo.Name;
        Open("Guild_Rename", name, GuildUtility.LongestName, Rules?.GuildRenameConsume,
            text => GuildUtility.CleanName(text) == name ? "SetName_6" : GuildUtility.FaultOf(GuildUtility.CleanName(text)),
            text => Guilds.ReqGuildModify(new CSReqGuildModify { Name = GuildUtility.CleanName(text) }, GuildAuthorityType.ChangeName));
        Instance.BtnRandomName.SetActive(true);
        if (!Instance.Price.ActiveSelf)
            Instance.ShowFree();
    }

    public static void ChangeNotice() => Open("Guild_Notice", Guilds.Guild.baseInfo.Notice, (int)(Rules?.MaxAnnouncement ?? 0), null,
        text => GuildUtility.FaultOfNotice(text, Rules?.MaxAnnouncement), text =>
        {
            if (text != Guilds.Guild.baseInfo.Notice && text != "")
                Guilds.ReqGuildModify(new CSReqGuildModify { Notice = text }, GuildAuthorityType.ChangeNotice);
        });

    /// <summary>Asks everybody to join.</summary>
    public static void Recruit() => Open("Guild_Recruit", Guilds.Guild.baseInfo.RecruitNotice, (int)(Rules?.MaxRecruit ?? 0), null,
        text => GuildUtility.FaultOfNotice(text, Rules?.MaxRecruit),
        text => Guilds.ReqGuildRecruit(text, () => UIChat.OpenUI(EChatType.INVITE_CHAT)));

    public void RandomName() => InputField.Text = GuildUtility.ProposeName();

    public void OnBtnOk()
    {
        var text = InputField.Text.Trim();
        if (_faultOf(text) is { } fault)
            UIPopupTips.ShowLocalized(fault);
        else if (_cost is not { Count: > 0 } cost)
            Send(text);
        else
            NamePayment.Ask(cost, () => _send(text), Close);
    }

    static void Open(string title, string text, int limit, Consume? cost, Func<string, string?> faultOf, Action<string> send)
    {
        ShowPopup();
        var window = Instance;
        (window._faultOf, window._send, window._cost) = (faultOf, send, cost);
        window.Title.Content = Localization.GetText(title);
        window.InputField.CharacterLimit = limit;
        window.InputField.Text = text;
        window.BtnRandomName.SetActive(false);
        window.Price.SetActive(cost is { Count: > 0 });
        window.TextCost.Content = $"{cost?.Count}";
        window.ItemIcon.SetSpriteDynamic(GoodsData.Create(cost?.Id ?? 0, 0)?.GetSpriteName(eSpriteSizeType.Null));
    }

    void ShowFree()
    {
        Price.SetActive(true);
        ItemIcon.Node.SetActive(false);
        TextCost.Content = Localization.GetText("Hall_ModifyNameFree");
    }

    void Send(string text)
    {
        _send(text);
        Close();
    }
}
