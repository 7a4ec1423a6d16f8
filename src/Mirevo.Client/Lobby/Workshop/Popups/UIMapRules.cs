/*
 * Shows a rule text in a closable window. Null or empty text opens nothing, and LoginDlg closes
 * the window.
 */
namespace Mirevo.Client.Lobby;

/// <summary>The rules of a map.</summary>
[ResourceConfig("UI/Templates/Hall/Workshop/UIMapRules")]
public class UIMapRules : UIClosableMenu<UIMapRules>
{
    public Text contentTxt;

    public static void OpenUI(string? rule)
    {
        if (string.IsNullOrEmpty(rule))
            return;
        ShowPopup();
        if (HasInstance)
            Instance.contentTxt.Content = rule;
    }

    protected override void OnInitialize()
    {
        base.OnInitialize();
        When(BagDataMgr.Instance.LoginDlg, Close);
    }
}
