namespace Mirevo.Client.Economy;

[Pending]
public class UIHallMallScenePreview : PendingMenu<UIHallMallScenePreview>;

public class HallMallSceneState : ScreenState<HallMallSceneState, UIHallMallScenePreview>;
