namespace Mirevo.Client.Social;

/// <summary>The player's letters, with what lies in them.</summary>
[ResourceConfig("UI/Templates/Hall/Email/UIEmail")]
[Bar(ToolBarShowType.Award, ToolBarShowType2.None)]
public class UIEmail : UIMenu<UIEmail>, IScreen<UIEmail>
{
    public ScrollViewFiller ScrollView;
    public Node UIEmailSysRowItem, UICommonEmpty, btnAllAccept;
    public UIEmailInformation PnlEmailInfo;

    List<EmailItem> _items = [];
    ulong _chosen;

    public static void OpenUI(object? arg = null) => HallEmailState.Enter();

    public static void ShowUI(object? arg) => IsVisable = true;

    public void OpenEmailCountent(ulong id)
    {
        _chosen = id;
        Show();
    }

    public void AcceptAll() => EmailDataMgr.Instance.ReqCanGetEmailAward(0);

    public static void OnClose() => HallEmailState.GoBack();

    protected override void OnInitialize()
    {
        UIEmailSysRowItem.SetActive(false);
        ScrollView.Template = UIEmailSysRowItem;
    }

    protected override void OnVisable()
    {
        var mails = EmailDataMgr.Instance;
        When(mails.DataGetEmailChangeDlg, OnChanged);
        When(mails.DataRedEmailChangeDlg, OnChanged);
        When(mails.DataAddEmailChangeDlg, OnChanged);
        When(mails.DataGetAllEamilChangeDlg, UpdateEmail);
        When(BackKey.Pressed, OnClose);
        UpdateEmail();
    }

    /// <summary>Letters keep their places while the player looks at them; new ones lie on top.</summary>
    void OnChanged(ulong id)
    {
        if (EmailDataMgr.Instance.GetEmailDataById(id) is { } mail && MailText.IsReadable(mail))
        {
            var place = _items.FindIndex(item => item.ID == id);
            if (place < 0)
                _items.Insert(0, new EmailItem { Mail = mail });
            else
                _items[place] = new EmailItem { Mail = mail }; // it may have come again
        }
        Show();
    }

    void UpdateEmail()
    {
        _items = [.. EmailDataMgr.Instance.GetEmailList().Select(mail => new EmailItem { Mail = mail })
            .OrderBy(item => item.IsSort).ThenByDescending(item => item.MallDateTime.Date).ThenByDescending(item => item.ID)];
        Show();
    }

    void Show()
    {
        if (!_items.Exists(item => item.ID == _chosen))
            _chosen = _items.FirstOrDefault()?.ID ?? 0;
        foreach (var item in _items)
            item.IsChoose = item.ID == _chosen;
        btnAllAccept.SetActive(EmailDataMgr.Instance.CheckEmailCanGet());
        UICommonEmpty.SetActive(_items.Count == 0);
        ScrollView.ItemsParams = _items;
        ScrollView.RefreshItems();
        PnlEmailInfo.UpdateEmail(_items.Find(item => item.IsChoose)?.Mail);
    }
}
