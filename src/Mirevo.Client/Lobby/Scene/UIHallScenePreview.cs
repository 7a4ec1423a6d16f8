namespace Mirevo.Client.Lobby;

public static class UIHallScenePreview
{
    [Pending]
    public static void OpenUI(GoodsData? goodsData) => PendingWindow.Tell();
}
