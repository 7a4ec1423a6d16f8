namespace Mirevo.Client.App;

/// <summary>A player to choose from.</summary>
public class UIAccountItemView : UILink
{
    Text? title, userID, userName, userDan, level;
    Image? imDan;
    Node? objChoose;
    UIHeadBoxItem? item;
    Action<int>? onBtnClick;
    int curType;

    public override void Initialize()
    {
        (title, userID, userName) = (Get<Text>("Txt_Title"), Get<Text>("Txt_ID"), Get<Text>("Txt_Name"));
        (userDan, level, imDan) = (Get<Text>("Txt_Dan"), Get<Text>("Level"), Get<Image>("Image_Dan"));
        objChoose = Get("Choose");
        UpdateChoose(false);
        item = GetComponent<UIHeadBoxItem>("UIHeadBoxItem") ?? AddHead();
    }

    /// <param name="OnBtnClick">Told <paramref name="type"/>, which is the place in the list.</param>
    public void SetInfo(AccountViewInfo? info, Action<int>? OnBtnClick, int type)
    {
        (onBtnClick, curType) = (OnBtnClick, type);
        if (info == null)
            return;
        item?.InitUI(info.headIconId, info.HeadPicFrame, null);
        Write(userID, info.UserId);
        Write(userName, info.UserName);
        Write(level, $"{info.Level}");
        if (CupDataMgr.Instance.GetCupDataByScore(info.MMR) is not { } cup)
            return;
        Write(userDan, Localization.GetCfgText(cup.Name));
        imDan?.SetSpriteDynamic(cup.Icon);
    }

    public void SetTitle(string str) => Write(title, str);

    public void UpdateChoose(bool bShow) => objChoose?.SetActive(bShow);

    public void OnButtonClick() => onBtnClick?.Invoke(curType);

    UIHeadBoxItem? AddHead()
    {
        var head = UIBattleHelper.GetUIHeadBoxItem();
        if (head != null && Get("Panel") is { } panel)
        {
            head.Node.SetParent(panel, keepWorld: false);
            (head.Node.LocalPosition, head.Node.LocalRotation, head.Node.LocalScale) = (Vector3.Zero, Quaternion.Identity, Vector3.One);
        }
        return head;
    }

    static void Write(Text? control, string text)
    {
        if (control != null)
            control.Content = text;
    }
}
