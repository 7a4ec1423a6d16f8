/*
 * Plays goods through one reused cell: InitUI starts a routine that shows each entry, blanks the
 * cell briefly, and calls the callback after the last one, or at once for an empty or null list.
 */
using System.Collections;

namespace Mirevo.Client.Economy;

/// <summary>Shows awards one after the other in a single cell, and ends by itself.</summary>
public class AwardQueueShowPanel : UILink
{
    const float LookTime = .75f, PauseTime = .06f, AppearTime = .15f;

    public string AudioRes = "Sound/UI:rewardcell";

    public Node imgBg;
    public UIAwardItem awardItem;

    public override void Initialize() => HideAll();

    public void InitUI(List<GoodsData>? datas, Action finishCallback, string audioRes)
    {
        DoInitIfDont();
        Node.SetActive(true);
        HideAll();
        // Ends a run in progress, so that two routines don't drive the same cell.
        StopAllRoutines();
        StartRoutine(Run(datas ?? [], finishCallback, audioRes == "" ? AudioRes : audioRes));
    }

    public void HideAll() => imgBg.SetActive(false);

    IEnumerator Run(List<GoodsData> datas, Action finished, string sound)
    {
        imgBg.SetActive(true);
        foreach (var goods in datas)
        {
            awardItem.Node.SetActive(true);
            awardItem.InitUI(goods, showGoodsName: false, null, bDefCB: false, showName: true, isShowExt: true, eTipsPos.Above,
                isShowEffect: false, itemLocalScale: 1.5f);
            // Starts at nothing for the tween to grow it to 1, which takes .15 of the .75 seconds
            // before the effect is hidden.
            awardItem.Node.LocalScale = Vector3.Zero;
            Tween.Scale(awardItem.Node, 1, AppearTime);
            AudioManager.PlayEffect(sound);
            yield return Wait.Seconds(LookTime);
            awardItem.HideQusPS();
            yield return Wait.Seconds(PauseTime);
            awardItem.Node.SetActive(false);
        }
        // With .75 and .06 seconds per entry, three entries get here after about 2.4 seconds.
        finished();
    }
}
