global using Larkon.Engine;
global using Larkon.Shared;
