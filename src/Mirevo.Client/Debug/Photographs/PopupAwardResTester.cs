/*
 * Shows each chosen avatar in the award window, photographs it and closes the window again;
 * ProcessTest needs an active lobby.
 */
using System.Collections;

namespace Mirevo.Client.Debug;

/// <summary>Avatars as awards. Nothing reaches the bag.</summary>
public class PopupAwardResTester : Tester
{
    const float TimeScale = 100, Settling = 10;

    public override IEnumerator ProcessTest()
    {
        var config = Get<TesterConfig>()!;
        if (!config.CheckCapturesSrc(ScreenCapturesSrc.PopupAward) || !HallState.IsInstanceActive)
            yield break;
        ClearAllPopups();
        try
        {
            using var stage = new Staging(TimeScale);
            foreach (var model in config.SelectPlayerSkins)
            {
                // Models missing from the table have no id to show and are skipped.
                if (CfgDataMgr.Instance.GetFirstItemByModel(model) is not { } row)
                    continue;
                UIPopupAward.OnlyShow([new Award { Id = row.Id, Count = 1 }]);
                yield return null;
                yield return Wait.Seconds(Settling);
                yield return Photograph("Award/" + row.Model);
                // Closed after each picture, so the next award starts with a new window.
                UIPopupAward.DestroyInstance();
            }
        }
        finally
        {
            // Covers a run that ends while an award is still showing.
            UIPopupAward.DestroyInstance();
        }
    }
}
