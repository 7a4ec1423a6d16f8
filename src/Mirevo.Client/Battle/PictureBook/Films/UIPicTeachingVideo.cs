/*
 * Lists the teaching films in rows of three and builds the rows anew whenever VideoDataMgr signals
 * that its list has changed.
 */
namespace Mirevo.Client.Battle;

/// <summary>Films that teach the game.</summary>
public class UIPicTeachingVideo : BookPage<UIPicTeachingVideo>
{
    const int OneRowCnt = 3;

    public ScrollViewFiller ScrollView;

    /// <summary>Pattern of a row.</summary>
    public UITeachingVideoRowItem rowItem;

    public override void OnTemplateWake() => rowItem.Node.SetActive(false);

    protected override void HookEnable() => Follow(VideoDataMgr.Instance.TeachingVideoChgDlg, RefreshContent);

    /// <summary>
    /// Seven films become rows of 3, 3 and 1; the last array is shorter, not padded.
    /// </summary>
    void RefreshContent()
    {
        (ScrollView.Template, ScrollView.ItemsParams) = (rowItem.Node, VideoDataMgr.Instance.GetTeachingVideos().Chunk(OneRowCnt).ToList());
        ScrollView.RefreshItems();
    }
}
