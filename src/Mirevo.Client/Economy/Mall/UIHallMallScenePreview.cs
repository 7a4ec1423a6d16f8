namespace Mirevo.Client.Economy;

[Pending]
public class UIHallMallScenePreview : PendingMenu<UIHallMallScenePreview>;
