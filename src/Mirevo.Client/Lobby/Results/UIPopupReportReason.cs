/*
 * Lets the player pick one of the others in a match and one reason, and sends the report. Show
 * stores the candidates and chooses the first; Choose, also called by a click on an item, redraws
 * the list and the details. OnSend needs a marked reason and reads the chosen player, so the
 * window must be opened through Show. The order of Reasons and _types ties each mark to its type.
 */
namespace Mirevo.Client.Lobby;

/// <summary>Asks whom of a match to report, and why.</summary>
[ResourceConfig("UI/Templates/Common/UIPopupReportReason"), Until(Stay.Screen)]
public class UIPopupReportReason : UIClosableMenu<UIPopupReportReason>
{
    /// <summary>In the order of the template's marks.</summary>
    static readonly EReportedType[] _types = [EReportedType.NameIllegal, EReportedType.VerbalAbuse, EReportedType.WrongSpeech];

    public ReportedPlayerItem PlayerItem;
    /// <summary>
    /// Each index is also looked up in _types, so there may be no more marks than its three
    /// entries.
    /// </summary>
    public CustomToggle[] Reasons;
    public InputField InputField;
    public Text TxtPlayerId;
    public Image imgDeviceIcon;

    readonly List<ReportedPlayerItem> _items = [];
    List<CSDTPvpPlayerStat> _players = [];
    CSDTPvpPlayerStat? _chosen;

    public static void Show(IEnumerable<CampData> players)
    {
        // The player can't report themselves, so a match without others ends with a hint and no
        // window.
        var others = players.Select(static camp => camp.PlayerStat).Where(static player => !SelfPlayerInfo.IsSelf(player.Id)).ToList();
        if (others.Count == 0)
        {
            UIPopupTips.ShowLocalized("Chat_Report8");
            return;
        }
        ShowPopup();
        // Must be set before Choose, which draws the list from it.
        Instance._players = others;
        Instance.Choose(others[0]);
    }

    public void Choose(CSDTPvpPlayerStat player)
    {
        _chosen = player;
        TxtPlayerId.Content = Localization.GetText("Chat_Report3", player.Id);
        ShowDevice();
        // All items are filled again, so the mark moves from the old choice to the new one.
        _items.ShowFor(_players, PlayerItem, PlayerItem.Node.Parent!, (item, other) => item.InitUI(other, other == _chosen, Choose));
    }

    public void OnSend()
    {
        // FindIndex gives -1 when no mark is on, which fails the pattern. Otherwise reason is the
        // index into _types.
        if (Array.FindIndex(Reasons, static reason => reason.Toggle.IsOn) is not (var reason and >= 0))
        {
            UIPopupTips.ShowLocalized("Chat_Report9");
            return;
        }
        // The type leads to its context, and the context to the general type sent with it.
        var context = PlayerReportMgr.GetEReportedTypeToEContextType(_types[reason]);
        PlayerReportMgr.Instance.SendUrl(new(PlayerReportMgr.GetEReportedTypeToEGeneralType(context), context, _types[reason], 0, "",
            InputField.Text, _chosen!),
            isCombatSettlement: false); // else only names would be looked at
        Close();
    }

    protected override void OnVisable() => Follow(PlayerInfoManager.Instance.PlayerBaseInfoUpdateDlg, ShowDevice);

    /// <summary>The player's record may come later.</summary>
    void ShowDevice()
    {
        // An update can arrive before anybody is chosen; then there is nothing to draw.
        if (_chosen is { } player)
            imgDeviceIcon.SetSpriteDynamic(PlayerInfoManager.Instance.GetPlayerInfo(player.Id, true)?.GetDeviceSprite
                ?? PlayerDeviceSprite.GetSpriteName(PLATFORMTYPE.Android)); // computer players have no record
    }

    protected override void OnInitialize()
    {
        base.OnInitialize();
        PlayerItem.Node.SetActive(false);
        for (var i = 0; i < Reasons.Length; i++)
        {
            // A variable of its own for each pass, so that each callback keeps its own mark.
            // Switching one on switches the others off; a callback with isOn false changes
            // nothing, so the marks don't set each other off in a circle.
            var chosen = Reasons[i];
            chosen.InintToggle(Localization.GetText($"Chat_ReportType{(int)_types[i]}"), isOn =>
            {
                foreach (var other in Reasons)
                    if (isOn && other != chosen)
                        other.Toggle.IsOn = false;
            });
        }
    }
}
