namespace Mirevo.Client.Popups;

/// <summary>Tells a young player that the time is over.</summary>
[ResourceConfig("UI/Templates/Common/UIPopupGrowthGuardian"), AutoCreateSingleton]
public class UIPopupGrowthGuardian : UIMenu<UIPopupGrowthGuardian>
{
    public static void Open() => ShowPopup();

    protected override void OnInitialize()
    {
        Get<UILink>()!.AddClickEvent("btnOK", Close);
        Get<UILink>()!.AddClickEvent("btnClose", Close);
    }
}
