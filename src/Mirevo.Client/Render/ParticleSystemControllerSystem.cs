namespace Mirevo.Client.Render;

/// <summary>Blocks new effects while the frame rate is too low.</summary>
[Pending]
public class ParticleSystemControllerSystem : ComponentSingleton<ParticleSystemControllerSystem>;
