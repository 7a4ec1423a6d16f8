namespace Mirevo.Client.Render;

/// <summary>Gives pools of figures and effects the files of the chosen picture quality.</summary>
[Pending, AutoCreateSingleton]
public class RenderLevelResControllerSystem : ComponentSingleton<RenderLevelResControllerSystem>;
