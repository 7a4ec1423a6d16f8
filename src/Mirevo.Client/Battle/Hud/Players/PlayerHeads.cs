namespace Mirevo.Client.Battle;

/// <summary>Pictures of players on the battle screen.</summary>
static class PlayerHeads
{
    /// <summary>Of the place that a picture stands in.</summary>
    const float FrameSize = 86;

    /// <summary>Yours until you give it to <see cref="Return"/>.</summary>
    public static UIHeadBoxItem? Take(ChessPlayerBridge player, RectNode place) =>
        Put(UIBattleHelper.CreatPlayerIconElement(player), place);

    /// <summary>Without a picture.</summary>
    /// <inheritdoc cref="Take(ChessPlayerBridge, RectNode)"/>
    public static UIHeadBoxItem? Take(RectNode place) => Put(SceneObjectPoolMgr.Alloc<UIHeadBoxItem>(), place);

    public static void Return(ref UIHeadBoxItem? head)
    {
        if (head != null)
        {
            head.Clear();
            SceneObjectPoolMgr.Recycle(head.Node);
        }
        head = null;
    }

    static UIHeadBoxItem? Put(UIHeadBoxItem? head, RectNode place)
    {
        if (head == null)
            return null;
        head.Node.ResetTransfrom(place);
        head.Node.LocalScale = new Vector3(place.Rect.Height / FrameSize);
        return head;
    }
}
