namespace Mirevo.Client.Framework;

/// <summary>An event for the <see cref="CEventManager"/>.</summary>
public interface IEvent;
