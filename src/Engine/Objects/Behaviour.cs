namespace Larkon.Engine;

/// <summary>
/// A component that adds something to the object around it: a movement, a countdown, a light. In a template its element stands
/// inside that object's element, while every other component's element is an object of its own.
/// </summary>
public abstract class Behaviour : Component;
