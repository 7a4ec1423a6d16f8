namespace Mirevo.Client.Social;

/// <summary>Links to the player communities.</summary>
[ResourceConfig("UI/Templates/Common/UIPopupCommunity"), AutoCreateSingleton]
public class UIPopupCommunity : UIClosableMenu<UIPopupCommunity>
{
    /// <summary>Template of the buttons.</summary>
    public Node SkipBtnObj;

    public RectNode BtnParentRect;

    public static void OpenUI() => ShowPopup();

    protected override void OnInitialize()
    {
        base.OnInitialize();
        CommunityButtons.Show(BtnParentRect, SkipBtnObj);
    }
}
