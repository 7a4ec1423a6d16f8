namespace Mirevo.Client.Render;

/// <summary>Keeps new effects away while the pictures come too slowly.</summary>
[Pending]
public class ParticleSystemControllerSystem : ComponentSingleton<ParticleSystemControllerSystem>;
