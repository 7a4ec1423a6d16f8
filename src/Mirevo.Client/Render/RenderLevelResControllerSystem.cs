namespace Mirevo.Client.Render;

/// <summary>Lets pools of figures and effects use files that match the graphics quality.</summary>
[Pending, AutoCreateSingleton]
public class RenderLevelResControllerSystem : ComponentSingleton<RenderLevelResControllerSystem>;
