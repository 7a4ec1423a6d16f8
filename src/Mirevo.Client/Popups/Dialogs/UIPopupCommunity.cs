namespace Mirevo.Client.Popups;

/// <summary>Ways to the players' communities.</summary>
[ResourceConfig("UI/Templates/Common/UIPopupCommunity"), AutoCreateSingleton]
public class UIPopupCommunity : UIClosableMenu<UIPopupCommunity>
{
    /// <summary>The pattern of the buttons.</summary>
    public Node SkipBtnObj;

    public RectNode BtnParentRect;

    public static void OpenUI() => ShowPopup();

    protected override void OnInitialize()
    {
        base.OnInitialize();
        CommunityButtons.Show(BtnParentRect, SkipBtnObj);
    }
}
