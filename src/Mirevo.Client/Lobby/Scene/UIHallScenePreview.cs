namespace Mirevo.Client.Lobby;

public class UIHallScenePreview : PendingMenu<UIHallScenePreview>
{
    [Pending]
    public static void OpenUI(GoodsData? goodsData) => PendingWindow.Tell();
}

public class HallScenePreviewState : BriefScreenState<HallScenePreviewState, UIHallScenePreview>;
