namespace Mirevo.Client.Framework;

/// <summary>Marks what event managers can tell, such as <see cref="CEventManager"/>.</summary>
public interface IEvent;
