namespace Mirevo.Client.App;

/// <summary>Tells players of one edition where to find help.</summary>
[ResourceConfig("UI/Templates/Login/UIcbServiceTips"), AutoCreateSingleton]
[Until(Stay.Login)]
public class UIcbServiceTips : UIClosableMenu<UIcbServiceTips>;
