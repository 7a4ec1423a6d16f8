/*
 * Shows one player as a row with head box, name, id, level and rank, and reports a click with the
 * row's index. Initialize finds the parts by name and has to run before SetInfo, because Show
 * skips labels that are still null. SetInfo stores the callback that OnButtonClick later calls.
 */
namespace Mirevo.Client.App;

/// <summary>One of several players to choose from.</summary>
public class UIAccountItemView : UILink
{
    Text? title, userID, userName, userDan, level;
    Image? imDan;
    Node? objChoose;
    UIHeadBoxItem? item;
    /// <summary>
    /// Holds the index given to SetInfo, and is handed back unchanged on a click.
    /// </summary>
    int curType;
    Action<int>? onBtnClick;

    public override void Initialize()
    {
        (title, userID, userName) = (Get<Text>("Txt_Title"), Get<Text>("Txt_ID"), Get<Text>("Txt_Name"));
        (userDan, level, imDan) = (Get<Text>("Txt_Dan"), Get<Text>("Level"), Get<Image>("Image_Dan"));
        objChoose = Get("Choose");
        objChoose?.SetActive(false);
        item = UIBattleHelper.GetUIHeadBoxItem();
        if (item != null && Get("Panel") is { } panel)
        {
            Utility.ResetTransfrom(item.Node, panel);
        }
        SetClickEvent(OnButtonClick);
    }

    /// <param name="OnBtnClick">Called with the index.</param>
    public void SetInfo(AccountViewInfo? info, Action<int>? OnBtnClick, int index)
    {
        (curType, onBtnClick) = (index, OnBtnClick);
        // The index and callback are already stored, so a row without player data still answers
        // clicks; its labels stay as they were.
        if (info == null)
            return;
        item?.InitUI(info.headIconId, info.HeadPicFrame, null);
        Show(userID, info.UserId);
        Show(userName, info.UserName);
        Show(level, $"{info.Level}");
        // Without a cup for the score, the rank text and icon keep their previous content.
        if (CupDataMgr.Instance.GetCupDataByScore(info.MMR) is not { } cup)
            return;
        Show(userDan, Localization.GetCfgText(cup.Name));
        imDan.SetSpriteDynamic(cup.Icon);
    }

    public void SetTitle(string str) => Show(title, str);

    public void UpdateChoose(bool bShow) => objChoose?.SetActive(bShow);

    public void OnButtonClick() => onBtnClick?.Invoke(curType);

    static void Show(Text? label, string text)
    {
        if (label != null)
            label.Content = text;
    }
}
