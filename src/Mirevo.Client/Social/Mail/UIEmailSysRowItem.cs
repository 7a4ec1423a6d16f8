namespace Mirevo.Client.Social;

public class UIEmailSysRowItem : UILink, IScrollViewFillItem
{
    public Image picFujian;
    public Text textTitle, TxtItemsCount, TxtEmailTime;
    public Node GoIsChoose, GoRedpoint;
    public CanvasGroup Body;

    EmailItem? _item;

    public void OnClick()
    {
        if (_item is { IsChoose: false } && UIEmail.HasInstance)
            UIEmail.Instance.OpenEmailCountent(_item.ID);
    }

    public void SetFillParam(object? p, int idx)
    {
        if (p is not EmailItem item)
            return;
        _item = item;
        textTitle.Content = MailText.Of(item.Mail).Title;
        TxtItemsCount.Content = item.HaveAwards ? Localization.GetText("Email_Items_Tips", item.Mail.Awards.Count) : "";
        TxtEmailTime.Content = Util.DateText(item.MallDateTime);
        picFujian.SetSpriteDynamic(item.HaveAwards ? "icon_gift" : item.IsRead ? "ui_yj_icon2" : "ui_yj_icon");
        GoIsChoose.SetActive(item.IsChoose);
        GoRedpoint.SetActive(!item.IsRead);
        Body.Alpha = item.IsRead && !item.IsChoose ? .78f : 1;
        Get<RowEntrance>()?.Fill(idx);
    }
}
