namespace Mirevo.Client.UI;

/// <inheritdoc/>
[ResourceConfig("UI/Templates/Common/UIPopupButtonMenu"), AutoCreateSingleton]
public class UIPopupButtonMenu : ButtonMenu<UIPopupButtonMenu>;
