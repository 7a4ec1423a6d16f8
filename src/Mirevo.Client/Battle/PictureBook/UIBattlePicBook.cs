using RecommendData = Mirevo.Client.Config.CfgDataMgr.RecommendData;

namespace Mirevo.Client.Battle;

/// <summary>The heroes and items of the running match.</summary>
[Pending]
public class UIBattlePicBook : PendingMenu<UIBattlePicBook>
{
    /// <param name="subPage">Of the help.</param>
    public static void OpenUI(uint tab, int subPage) => OpenUI();

    /// <param name="lineUp">Null for the page with all line-ups.</param>
    public static void OpenAttachByGenreData(RecommendData? lineUp) => OpenUI();
}
