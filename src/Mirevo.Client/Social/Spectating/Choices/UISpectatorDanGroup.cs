/*
 * Stores the clicked rank in SpectatorMgr, where the pages read it; a param that isn't an int
 * counts as -1.
 */
namespace Mirevo.Client.Social;

/// <summary>The ranks of <see cref="UICommonChoosePanel"/>.</summary>
public class UISpectatorDanGroup : UIRadioGroup
{
    protected override void ClickCallBack(UIRadioChild child) => SpectatorMgr.Instance._curDan = child.param as int? ?? -1;
}
