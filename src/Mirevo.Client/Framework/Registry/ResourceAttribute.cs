namespace Mirevo.Client.Framework;

/// <summary>Family of resource classes.</summary>
public class ResourceAttribute : TypeRegisterAttribute;
