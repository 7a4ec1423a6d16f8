namespace Mirevo.Client.Social;

/// <summary>The letter beside the list.</summary>
public class UIEmailInformation : UILink
{
    const float CellScale = 1.05f;
    const string Answers = "BindPlat_", MessengerGift = "CR_Center_Launch_Mail_Title";

    public Text textEmali, textEmaliTitle, textDate, textCount, textConfirmed;
    public ScrollView PnlCountentList;
    public Node Content, btnAccept, textIsAccept, ButtonOkCanCel;

    /// <summary>A gift for who has started the game from the messenger.</summary>
    public Node ImgChirra;
    public UIUrlItem UIUrlItem;

    readonly List<UIGoodsItem> _cells = [];
    readonly List<UIUrlItem> _links = [];

    CSDTMail? _mail;

    public void Accept() => EmailDataMgr.Instance.ReqCanGetEmailAward(_mail?.Id ?? 0);

    public void Confirm() => Answer(WEBRESULT.Ok, (int)(_mail?.WebOp ?? 0), "Common_Confirmed");

    public void Cancel() => Answer(WEBRESULT.Cancel, 3, "Common_Cancelled");

    public void UpdateEmail(CSDTMail? mail)
    {
        DoInitIfDont();
        Node.SetActive(mail != null);
        if (mail == null)
            return;
        var isOther = _mail?.Id != mail.Id;
        _mail = mail;
        if (!mail.IsRead)
            EmailDataMgr.Instance.ReqReadEmail(mail.Id);
        var (title, content) = MailText.Of(mail);
        textEmaliTitle.Content = title;
        textEmali.Content = NoticeText.WithoutLinks(content, out var links);
        _links.ShowFor(links, UIUrlItem, UIUrlItem.Node.Parent!, static (row, link) => row.InitUI(link));
        ImgChirra.SetActive(mail.Title.Contains(MessengerGift, StringComparison.Ordinal));
        textDate.Content = Util.DateText(Util.GetSvrDateTime(mail.Ts));
        if (isOther)
            PnlCountentList.NormalizedPosition = Vector2.UnitY;
        ShowAwards(mail);
        ShowAnswer(mail);
    }

    void ShowAwards(CSDTMail mail)
    {
        var goods = mail.Awards.Select(award => GoodsData.Create(award.Id, award.Count)).OfType<GoodsData>().ToList();
        textCount.Content = goods.Count > 0 ? Localization.GetText("Email_Items_Tips", goods.Count) : "";
        btnAccept.SetActive(EmailDataMgr.HasAwards(mail)); // also what only a newer version of the game can show
        textIsAccept.SetActive(mail is { IsGetAward: true, Awards.Count: > 0 });
        while (_cells.Count < goods.Count && SceneObjectPoolMgr.Alloc<UIGoodsItem>() is { } made)
        {
            made.Node.SetParent(Content, keepWorld: false);
            made.Node.LocalScale = new Vector3(CellScale);
            _cells.Add(made);
        }
        for (var i = 0; i < _cells.Count; i++)
        {
            _cells[i].Node.SetActive(i < goods.Count);
            if (i >= goods.Count)
                continue;
            _cells[i].InitUI(goods[i], null, bDefCB: true);
            _cells[i].SetShowTypeMark(false);
            _cells[i].SetGray(mail.IsGetAward);
        }
    }

    /// <summary>Some mails ask for a permission. The answer is remembered on this machine.</summary>
    void ShowAnswer(CSDTMail mail)
    {
        var answer = mail.WebOp == WEBOP.Null ? "" : AccountProfile.GetProfileString(Answers + mail.Id, "");
        ButtonOkCanCel.SetActive(mail.WebOp != WEBOP.Null && answer == "");
        textConfirmed.Content = answer == "" ? "" : Localization.GetText(answer, true);
    }

    void Answer(WEBRESULT result, int question, string remembered)
    {
        if (_mail is not { } mail)
            return;
        UIPopupDialog.Confirm(Localization.GetText($"Email_Confirmation_MailContent_{question}", mail.WebOpenData),
            () => EmailDataMgr.Instance.ReqDealWebMail(mail.Id, result, isTaken =>
            {
                if (!isTaken)
                    return;
                AccountProfile.SetProfileString(Answers + mail.Id, remembered);
            }), title: $"Email_Confirmation_MailTitle_{question}", yes: "Common_Sure", no: "Common_Cancel");
    }
}
