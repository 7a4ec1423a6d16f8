/*
 * Keeps track of which entry is explained, and ties its highlight to the tip view and to the marks
 * on the pieces. Clicks go through OnShowTotemActive, which drops the old selection and then
 * selects anew or closes the tip. After a refresh KeepSelection looks the synergy up again and
 * moves the selection along. A press outside is judged on touch down and acted on at touch up,
 * with _isClickClose carrying the verdict between them.
 */
namespace Mirevo.Client.Battle;

public partial class UIBattleGroupBuffPanel
{
    readonly SynergyGlow _glow = new();
    bool _isClickClose;

    /// <summary>The entry that is explained; null for none.</summary>
    public UIGroupBuffProgress? CurSelectGroupBuff { get; private set; }

    /// <summary>What it showed when it was selected.</summary>
    public IdentityData CurShowIdentityData { get; private set; }

    /// <summary>Explains a synergy and marks its pieces.</summary>
    /// <param name="value">False for none.</param>
    public void OnShowTotemActive(bool value, UIGroupBuffProgress? buffTip)
    {
        // The old selection goes before the guide is checked, so a call during the guide still
        // deselects, but neither selects nor closes the tip.
        if (CurSelectGroupBuff != null)
            CurSelectGroupBuff.IsSelect = false;
        (CurSelectGroupBuff, CurShowIdentityData) = (null, default);
        if (GuideManager.IsGuide)
            return;
        if (value)
            Select(buffTip);
        else
        {
            if (GroupBuffTipView.HasInstance)
                UISwitchViewControl.Instance.CloseView(GroupBuffTipView.Instance.Node, true);
            _glow.Clear();
        }
    }

    void Select(UIGroupBuffProgress? entry)
    {
        if (UIBattleMirevoPresenter.Instance is { } hand)
        {
            hand.SetCurSelectChessman(default);
            hand.SetChessmanInfoActive(false, default);
        }
        if (entry == null || Player is null)
            return;
        (CurSelectGroupBuff, CurShowIdentityData, entry.IsSelect) = (entry, entry.Data, true);
        // Picking an active or locked entry of the folded list expands it too. SetUnActiveView
        // refuses while IsForbiddenHideBuff is set, and the entry is explained all the same.
        if (!IsOpenDes && (entry.GetBuffProgress() >= 1 || entry.Data.IsLock))
            SetUnActiveView(true);
        Explain(entry);
        _glow.Mark(entry.Data);
    }

    static void Explain(UIGroupBuffProgress entry)
    {
        if (!GroupBuffTipView.HasInstance)
            return;
        // A tip that is already open only takes the new content; a hidden one has to go through
        // the view switch.
        if (GroupBuffTipView.Instance.Node.ActiveSelf)
            GroupBuffTipView.Instance.FreshView(entry);
        else
            UISwitchViewControl.Instance.OpenView(GroupBuffTipView.Instance.Node, entry, UIHeroSelectPanel.Instance is { IsOpen: true });
    }

    /// <summary>Entries are used again for whatever comes in their place.</summary>
    void KeepSelection()
    {
        if (CurSelectGroupBuff == null)
            return;
        var wanted = CurShowIdentityData;
        // Searched by the remembered data, because FreshChessman fills entries by position: a
        // synergy that was third may now be first. If it is gone, the selection is dropped and the
        // tip closes.
        if (_groupBuffTips.Find(entry => entry.Data.Valid && entry.Data == wanted) is not { } found)
        {
            OnShowTotemActive(false, null);
            return;
        }
        // Must come before the new highlight is set: when the old and the found entry are the
        // same, the other order would leave it dark.
        CurSelectGroupBuff.IsSelect = false;
        (CurSelectGroupBuff, CurShowIdentityData, found.IsSelect) = (found, found.Data, true);
        if (GroupBuffTipView.Instance is { Node.ActiveSelf: true } tip)
            tip.FreshView(found);
        _glow.Mark(found.Data);
    }

    void OnClickExpand(bool isOpen)
    {
        AudioManager.PlayEffect("Sound/UI:commonbtn");
        SetUnActiveView(isOpen);
    }

    void OnClickEntry(UIGroupBuffProgress entry)
    {
        if (GuideManager.IsGuide)
            return;
        AudioManager.PlayEffect(IsOpenDes ? "Sound/UI:commontab" : "Sound/UI:commonbtn");
        OnShowTotemActive(true, entry);
    }

    void OnTouchDown() => _isClickClose = (IsOpenDes || CurSelectGroupBuff != null)
        && !IsOwn(InputListenerManager.Instance.GetSelectObject(typeof(RectNode), typeof(EquipmentCollider)));

    void OnTouchUp()
    {
        // Folding also drops the selection, so this closes a tip that was open beside the folded
        // list as well.
        if (_isClickClose)
            Collapse();
        _isClickClose = false;
    }

    /// <summary>Presses on the list and on what it explains leave it open.</summary>
    bool IsOwn(Node? pressed) => pressed != null
        && (pressed.IsSelfOrBelow(Node) || pressed.Get<UIInputBlock>() != null || pressed.Get<UIHeroSimpleIconElement>() != null
        || GroupBuffTipView.HasInstance && pressed.IsSelfOrBelow(GroupBuffTipView.Instance.Node));
}
