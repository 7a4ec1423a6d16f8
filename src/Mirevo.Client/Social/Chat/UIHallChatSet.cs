namespace Mirevo.Client.Social;

/// <summary>The player chooses ten phrases that can be said with one click.</summary>
[ResourceConfig(resKey)]
public class UIHallChatSet : UISettingPage
{
    public const string resKey = "UI/Templates/Hall/Setting/UIHallChatSet";

    [Authored] Text _num;
    [Authored] ScrollViewFiller _scrollViewLeft, _scrollViewRight;
    [Authored] UIShortcutPhrase _itemoriginLeft, _itemoriginRight;
    [Authored] Node _confirm, _cancel;

    public override uint param => AttachTab.UIHallChatSet;

    static ShortCutChatMgr Phrases => ShortCutChatMgr.Instance;

    public static UIHallChatSet? OpenUI(Node parent) => Create(resKey, true, parent, false) as UIHallChatSet;

    public static void OnClickConfirm() => Phrases.SendMsg();

    public static void OnClickCancel() => Phrases.OnCancel(showTips: true);

    public static void OnClickDefault() => UIPopupDialog.Confirm(Localization.GetText("ShortCutChat_DefauiltCheckTxt"), Phrases.SetDefault);

    public override bool AskBeforeLeaving(Action leave)
    {
        if (!Phrases.IsChanged)
            return false;
        UIPopupDialog.Open2(Localization.GetText("Common_Prompt"), Localization.GetText("ShortCutChat_SkipCheckTxt"),
            Localization.GetText("ShortCutChat_Save"), Localization.GetText("ShortCutChat_Discard"), answer =>
            {
                if (answer == ButtonType.None)
                    return;
                if (answer == ButtonType.Yes)
                    Phrases.SendMsg();
                else
                    Phrases.OnCancel(showTips: true);
                leave();
            });
        return true;
    }

    public override void OnTemplateWake()
    {
        foreach (var (list, row) in ((ScrollViewFiller, UIShortcutPhrase)[])[(_scrollViewLeft, _itemoriginLeft),
            (_scrollViewRight, _itemoriginRight)])
        {
            row.Node.SetActive(false);
            list.Template = row.Node;
        }
    }

    protected override void Show() => Follow(Phrases.Changed, ShowPhrases);

    void ShowPhrases()
    {
        _num.Content = $"{Phrases.Chosen.Count}/{ShortCutChatMgr.SIItemCount}";
        _confirm.SetActive(Phrases.IsChanged);
        _cancel.SetActive(Phrases.IsChanged);
        (_scrollViewLeft.ItemsParams, _scrollViewRight.ItemsParams) = (Phrases.Chosen.ToList(), ShortCutChatMgr.AllPhrases.ToList());
        _scrollViewLeft.RefreshItems();
        _scrollViewRight.RefreshItems();
    }
}
