/*
 * Stores the clicked mode in SpectatorMgr, where the pages read it; a param that isn't an int
 * counts as -1.
 */
namespace Mirevo.Client.Social;

/// <summary>The modes of <see cref="UICommonChoosePanel"/>.</summary>
public class UISpectatorModeGroup : UIRadioGroup
{
    protected override void ClickCallBack(UIRadioChild child) => SpectatorMgr.Instance._curMode = child.param as int? ?? -1;
}
