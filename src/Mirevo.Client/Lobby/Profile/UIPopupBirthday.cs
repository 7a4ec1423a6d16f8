namespace Mirevo.Client.Lobby;

/// <summary>Asks for year and month of birth where the law requires it. Can't be closed without an answer.</summary>
[ResourceConfig("UI/Templates/Login/UIPopupBirthday")]
public class UIPopupBirthday : UIMenu<UIPopupBirthday>
{
    const int _fromYear = 1900, _fromMonth = 1;

    public Text txtTitle;
    public DropDown DDYear, DDMonth;
    public Button btnConfirm;

    /// <summary>The player has opened the lists, or was asked to.</summary>
    bool _bChange;

    bool _bShowYear, _bShowMonth;

    public static void Show() => ShowPopup();

    public void OnClickClose()
    {
        Close();
        AppUtil.ForceExit();
    }

    public void OnClickConfirm()
    {
        if (!_bChange)
        {
            _bChange = true;
            UIPopupTips.ShowLocalized("Login_44");
            return;
        }
        var birthday = new DateTime(_fromYear + DDYear.Value, _fromMonth + DDMonth.Value, 1);
        if (SelfPlayerInfo.CheckAgeOk(birthday))
        {
            SelfPlayerInfo.ReqReportBirthday(Util.ToTimestamp(birthday));
            HallState.Instance.EnterDefaultState();
        }
        else
            UIPopupDialog.Open1(Localization.GetText("Common_Prompt"), Localization.GetText("Login_47", SelfPlayerInfo.LeastAgeLimit),
                Localization.GetText("Common_Close"), _ => AppUtil.ForceExit());
    }

    protected override void OnInitialize()
    {
        InitUI();
        btnConfirm.OnClick.Add(OnClickConfirm);
    }

    protected override void HookUpdate()
    {
        ShowChosen(DDYear, ref _bShowYear, .0001f);
        ShowChosen(DDMonth, ref _bShowMonth, .001f);
    }

    void InitUI()
    {
        var today = Util.GetSvrDateTime();
        Fill(DDYear, Enumerable.Range(_fromYear, today.Year - _fromYear + 1).Select(year => $"{year}"), today.Year - _fromYear);
        Fill(DDMonth, Enumerable.Range(_fromMonth, 12).Select(month => $"{month:D2}"), today.Month - _fromMonth);
    }

    void Fill(DropDown list, IEnumerable<string> texts, int chosen)
    {
        list.Options = [.. texts.Select(text => new DropDownOption { Text = text })];
        list.SetValue(chosen, notify: false);
        list.ShowValue();
        list.OnChanged.Add(_ => _bChange = true);
    }

    /// <summary>Scrolls a newly opened list to the selected entry.</summary>
    void ShowChosen(DropDown list, ref bool isOpen, float lowest)
    {
        var wasOpen = isOpen;
        isOpen = list.IsOpen;
        if (!isOpen || wasOpen)
            return;
        _bChange = true;
        if (list.Node.Child(list.Node.ChildCount - 1).GetBelow<ScrollView>() is { } view)
            view.VerticalPosition = Math.Max(lowest, 1 - (list.Value + 1f) / list.Options.Count);
    }
}
