namespace Mirevo.Client.App;

/// <summary>Explains rank protection. Not opened by anything yet.</summary>
[ResourceConfig("UI/Templates/Common/UIPopupDanSecurity"), AutoCreateSingleton]
[Until(Stay.Login)]
public class UIPopupDanSecurity : UIMenu<UIPopupDanSecurity>
{
    public Text textComment, txtMainTitle, txtMainTitle2;

    public static void OpenUI() { }

    public void OnBtnOk() { }
}
