namespace Mirevo.Client.App;

/// <summary>Tells a minor that today's play time is used up.</summary>
[ResourceConfig("UI/Templates/Common/UIPopupGrowthGuardian"), AutoCreateSingleton]
[Until(Stay.Login)]
public class UIPopupGrowthGuardian : UIMenu<UIPopupGrowthGuardian>
{
    public static void Open() => ShowPopup();
}
