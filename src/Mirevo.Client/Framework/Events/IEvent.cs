namespace Mirevo.Client.Framework;

/// <summary>Something that can be fired through the <see cref="CEventManager"/>.</summary>
public interface IEvent;
