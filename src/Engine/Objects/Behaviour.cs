namespace Larkon.Engine;

/// <summary>
/// A component that adds something to the object around it: a movement, a countdown, a light. In a template its element
/// stands inside that object's element, while the element of any other component creates an object of its own.
/// </summary>
public abstract class Behaviour : Component;
